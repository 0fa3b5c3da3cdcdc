/*
 * Serves a text from a blob URL, which holds it until remove revokes it.
 */
import type { TextFile } from './textFile';

export function createTextFile(_name: string, text: string): TextFile {
  const uri = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
  return { uri, remove: () => URL.revokeObjectURL(uri) };
}
