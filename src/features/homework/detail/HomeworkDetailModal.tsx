import { type ReactNode, useEffect } from 'react';
import { AttachmentViewerModal } from '@/components/attachments/AttachmentViewerModal';
import { useAttachmentViewer } from '@/components/attachments/useAttachmentViewer';
import { BottomSheet } from '@/components/BottomSheet';
import { getFullUrl } from '@/components/fullUrl';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { Homework, HomeworkAttachment } from '../homeworkTypes';
import type { Fact } from './FactGrid';
import { HomeworkDetail } from './HomeworkDetail';

export type HomeworkDetailModalProps<Record extends Homework> = {
  /** Without one the sheet is closed. */
  homework?: Record;
  onClose: () => void;
  /** A list does not say all that there is to know. */
  getDetail: (homework: Record) => Promise<Record>;
  /** What only one role is told: below what all are told, and then between the facts and the attachments. */
  getFacts?: (homework: Record) => Fact[];
  renderFigures?: (homework: Record) => ReactNode;
  /** What can be done next. */
  renderActions: (homework: Record) => ReactNode;
};

/** One homework in full. */
export function HomeworkDetailModal<Record extends Homework>(props: HomeworkDetailModalProps<Record>) {
  const { homework, onClose, ...content } = props;
  const { t } = useAppTranslation();
  const viewer = useAttachmentViewer();
  const { syncParentModalVisible } = viewer;
  const isOpen = !!homework;
  useEffect(() => syncParentModalVisible(isOpen), [isOpen, syncParentModalVisible]);

  const openAttachment = async ({ url, name }: HomeworkAttachment) =>
    viewer.openAttachmentFromModal(await getFullUrl(url), name, onClose);

  return (
    <>
      <BottomSheet
        visible={isOpen}
        height="85%"
        header={<SheetHeader title={t('homework.detail.title')} onClose={onClose} />}
        hasCloseButton
        onClose={onClose}
      >
        {homework ? <HomeworkDetail {...content} homework={homework} onAttachmentPress={openAttachment} /> : null}
      </BottomSheet>
      <AttachmentViewerModal
        visible={viewer.attachmentViewerVisible}
        imageUrl={viewer.attachmentImageUrl}
        title={viewer.attachmentTitle}
        onClose={viewer.closeAttachment}
      />
    </>
  );
}
