/** Sends what is only to be told, to an address whose answer says nothing. */
export const sendReport = (url: string): Promise<unknown> => fetch(url);
