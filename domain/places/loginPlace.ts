/**
 * The place that the address of the login page names, such as "ticketlist" in "login.html#ticketlist:". The page that
 * shows it keeps that part of the address, and so knows where it stands.
 */
export const loginPlace = (): string | undefined => /^#([^:]+):/.exec(location.hash)?.[1];
