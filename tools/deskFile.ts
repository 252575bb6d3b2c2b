/** Holds the address of the desk that runs, for the development server. */
export const DESK_FILE = 'node_modules/.desk';
