/** A file on this device, as the pickers answer it. */
export interface LocalFile {
  uri: string;
  name: string;
  type?: string;
}

/** Adds a local file to a form; the system reads it as it is sent. */
export async function appendFile(form: FormData, name: string, file: LocalFile): Promise<void> {
  form.append(name, { uri: file.uri, name: file.name, type: file.type } as unknown as Blob);
}
