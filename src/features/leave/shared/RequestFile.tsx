import type { ReactNode } from 'react';
import { isImageAttachmentUrl, isPdfAttachmentUrl } from '@/components/attachments/attachmentUrls';
import { FileRow } from '@/components/attachments/FileRow';
import { useAppTranslation } from '@/i18n/useAppTranslation';

type RequestFileProps = {
  /** The file's path, or its name: its ending says what it is. */
  path: string;
  name: string;
  url: string;
  /** What can be done with the file, at the end of the row. */
  children: ReactNode;
};

/** A file that goes with a request. */
export function RequestFile({ path, name, url, children }: RequestFileProps) {
  const { t } = useAppTranslation();
  const isPicture = isImageAttachmentUrl(path);
  const kind = isPicture ? 'image' : isPdfAttachmentUrl(path) ? 'pdfDocument' : 'attachFile';
  return (
    <FileRow name={name} detail={t(`leaveRequest.${kind}`)} pictureUrl={isPicture ? url : undefined}>
      {children}
    </FileRow>
  );
}
