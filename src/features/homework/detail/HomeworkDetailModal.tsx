import type { ReactNode } from 'react';
import { DetailSheet } from '@/components/attachments/DetailSheet';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import type { Homework } from '../homeworkTypes';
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
  return (
    <DetailSheet
      item={homework}
      height="85%"
      header={<SheetHeader title={t('homework.detail.title')} onClose={onClose} />}
      onClose={onClose}
    >
      {(shown, openAttachment) => (
        <HomeworkDetail
          {...content}
          homework={shown}
          onAttachmentPress={({ url, name }) => openAttachment(url, name)}
        />
      )}
    </DetailSheet>
  );
}
