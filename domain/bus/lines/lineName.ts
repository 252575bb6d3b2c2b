/** How a line's name is shown: one of digits only is a number and gets its "路". */
export const lineName = (name: string): string => (/^\d+$/.test(name) ? `${name}路` : name);
