import { File, Paths } from 'expo-file-system';

/** Where pages may name a file of their own. */
export const USER_DATA_PATH = Paths.document.uri.replace(/\/$/, '');

/** Shows a file of this device in the app that the system has for its kind. */
export const openDocument = (uri: string): Promise<void> => File.preview([new File(uri)]);
