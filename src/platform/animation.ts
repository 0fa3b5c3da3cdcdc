/** Whether the system can run an animation by itself, undisturbed by what the app is doing. */
export const hasNativeDriver: boolean = true;
