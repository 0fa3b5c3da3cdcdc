/** A phone has all of the app's code with it, and gets a new version from its store. */
export const openNewVersion = async (_signal: AbortSignal): Promise<boolean> => false;
