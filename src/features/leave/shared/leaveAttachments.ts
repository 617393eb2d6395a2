import { idOf, record, rows, textOf, type ValueOf } from '@/core/http/readers';

/** Where a file of the school's storage is found, which lies at the server's root beside its API. */
export function resolveStorageAssetUrl(path: string, apiBaseUrl: string): string {
  const trimmed = path.trim();
  if (!trimmed || /^https?:\/\//.test(trimmed)) return trimmed;
  const root = apiBaseUrl.replace(/\/$/, '').replace(/\/api$/, '');
  return `${root}/storage/${trimmed.replace(/^\/?storage\//, '').replace(/^\/+/, '')}`;
}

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
