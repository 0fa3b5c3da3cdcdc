import type { LocalFile } from './formFile';

export type { LocalFile };

/** A browser's pickers answer addresses of what they hold in memory, and forms take the contents. */
export async function appendFile(form: FormData, name: string, file: LocalFile): Promise<void> {
  const contents = await (await fetch(file.uri)).blob();
  form.append(name, file.type ? contents.slice(0, contents.size, file.type) : contents, file.name);
}
