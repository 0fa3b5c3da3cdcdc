/** A browser keeps an answer, and all that it took to fetch it, until that has been read. */
export const sendReport = (url: string): Promise<unknown> => fetch(url).then((answer) => answer.text());
