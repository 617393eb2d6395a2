/** The address without its query and fragment. */
export const getAttachmentPath = (url: string) => url.replace(/[?#].*$/s, '');

/** A data address or a typed link names its kind; any other is known by the end of its path. */
export const isImageAttachmentUrl = (url?: string | null): url is string =>
  !!url?.trim() && (/\.(jpe?g|png|gif|webp|bmp|heic|heif)$/i.test(getAttachmentPath(url)) || /image\//i.test(url));

export const isPdfAttachmentUrl = (url?: string | null): url is string =>
  !!url?.trim() && /\.pdf$/i.test(getAttachmentPath(url));

export const getAttachmentDisplayName = (url: string, name?: string | null) =>
  name?.trim() || getAttachmentPath(url).split('/').pop() || 'attachment';
