import { ExplainedError } from '@/core/http/apiErrors';
import { i18n } from '@/i18n/i18n';
import { fileSize } from './fileSize';
import type { AppendFile } from './formFileTypes';

/** A phone reads the file itself while it sends the form. One that is missing would look like a broken line. */
export const appendFile: AppendFile = async (form, field, file) => {
  const isMissing = file.uri.startsWith('file:') && !(await fileSize(file.uri).catch(() => 0));
  if (isMissing) throw new ExplainedError(i18n.t('common.filesCleared'));
  form.append(field, { uri: file.uri, name: file.name, type: file.type } as unknown as Blob);
};
