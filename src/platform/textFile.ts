import { File, Paths } from 'expo-file-system';

export interface TextFile {
  uri: string;
  remove(): void;
}

/** Keeps a text as a file of the app for as long as it is needed. */
export function createTextFile(name: string, text: string): TextFile {
  const file = new File(Paths.document, name);
  file.write(text);
  return { uri: file.uri, remove: () => file.delete() };
}
