import { record, textOf } from '@/core/reading/readers';

export type HomeworkAttachment = { name: string; url: string; size?: string };

export function attachmentNameFromUrl(url: string, index: number): string {
  const encodedName = url.split('?')[0]?.split('/').pop();
  try {
    if (encodedName) return decodeURIComponent(encodedName);
  } catch {
    // Not every "%" in an address begins a letter.
  }
  return `attachment_${index + 1}`;
}

const readFields = record({ name: textOf, url: textOf, size: textOf });

/** Some come as records, others as bare addresses. */
export function readAttachments(list: unknown): HomeworkAttachment[] {
  const entries: unknown[] = list && typeof list === 'object' ? Object.values(list) : [];
  return entries.flatMap((entry, index) => {
    const { name, url, size } = readFields(typeof entry === 'string' ? { url: entry } : entry);
    return name || url ? [{ name: name || attachmentNameFromUrl(url, index), url, size }] : [];
  });
}
