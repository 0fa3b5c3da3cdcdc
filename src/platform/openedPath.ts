/** The path that the app was opened with. A phone's links come later, through the navigation. */
export const openedPath: string = '/';
