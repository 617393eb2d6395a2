import { listOf } from '@/core/http/replies';
import type { AttachmentFields, LeaveAttachment } from '../leaveTypes';

/** Where a file of the school's storage is found, which lies at the server's root beside its API. */
export function resolveStorageAssetUrl(path: string, apiBaseUrl: string): string {
  const trimmed = path.trim();
  if (!trimmed || /^https?:\/\//.test(trimmed)) return trimmed;
  const root = apiBaseUrl.replace(/\/$/, '').replace(/\/api$/, '');
  return `${root}/storage/${trimmed.replace(/^\/?storage\//, '').replace(/^\/+/, '')}`;
}

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** The files of a request; nothing when it has none. */
export function normalizeLeaveAttachments({
  attachment,
  attachments,
}: AttachmentFields): LeaveAttachment[] | undefined {
  const hasUrl = (file: { url?: unknown }): file is LeaveAttachment =>
    typeof file.url === 'string' && !!file.url.trim();
  const listed = listOf(attachments).filter(hasUrl);
  if (listed.length > 0) return listed;
  const single = typeof attachment === 'string' ? { url: attachment } : attachment;
  if (!single || !hasUrl(single)) return undefined;
  const url = single.url.trim();
  return [{ id: single.id || url, url, name: single.name || lastPart(url) || 'Attachment' }];
}
