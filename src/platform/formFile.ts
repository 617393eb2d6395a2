import type { AppendFile } from './formFileTypes';

/** A phone reads the file itself while it sends the form. */
export const appendFile: AppendFile = async (form, field, file) =>
  form.append(field, { uri: file.uri, name: file.name, type: file.type } as unknown as Blob);
