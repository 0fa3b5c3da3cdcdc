/** Whether codes can be read with a camera; the system's own reader needs nothing else. */
export const prepareCodeReader = async (): Promise<boolean> => true;
