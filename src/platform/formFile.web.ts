import type { AppendFile } from './formFileTypes';

export const appendFile: AppendFile = async (form, field, file) =>
  form.append(field, await (await fetch(file.uri)).blob(), file.name);
