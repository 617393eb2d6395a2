import { idOf, record, rows, textOf, type ValueOf } from '@/core/reading/readers';

/** Some servers leave out that a file lies in the school's storage. */
export const storagePath = (url: string) =>
  !url || /^https?:\/\//.test(url) ? url : `/storage/${url.replace(/^\/*(storage\/)?/, '')}`;

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);

const readFields = record({ id: idOf, url: textOf, name: textOf });

/** A file, sent as a record or only as its path. `url` is often a path in the school's storage. */
export function readFile(sent: unknown) {
  const { id, url, name } = readFields(typeof sent === 'string' ? { url: sent } : sent);
  return { id: id || url, url, name: name || lastPart(url) || 'Attachment' };
}
export type LeaveAttachment = ValueOf<typeof readFile>;
type FileFields = { attachments: LeaveAttachment[]; attachment: LeaveAttachment };

/** Some requests come with a list of files, others with a single one. */
export const FILE_FIELDS = { attachments: rows(readFile), attachment: readFile };

/** The files of a request; nothing when it has none. */
export function normalizeLeaveAttachments({ attachments, attachment }: FileFields): LeaveAttachment[] | undefined {
  const listed = attachments.filter(({ url }) => url);
  if (listed.length > 0) return listed;
  return attachment.url ? [attachment] : undefined;
}
