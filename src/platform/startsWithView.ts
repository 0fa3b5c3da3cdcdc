/** The system may start the app for a task in the background alone. */
export const startsWithView = false;
