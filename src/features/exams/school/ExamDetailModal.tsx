import { BottomSheet } from '@/components/BottomSheet';
import { runAfterInteractions } from '@/platform/interactions';
import type { ExamSummary } from '../examTypes';
import type { ExamPortal } from './examPortals';
import { ResultsForm } from './ResultsForm';
import { SubjectsForm } from './SubjectsForm';

export type ExamFormProps = {
  portal: ExamPortal;
  exam: ExamSummary;
  onClose: () => void;
  /** Closes the sheet; what is opened comes when it has gone. */
  leaveFor: (open: () => void) => void;
};

type ExamDetailModalProps = Pick<ExamFormProps, 'portal' | 'onClose'> & {
  /** Without one the sheet is closed. */
  exam?: ExamSummary;
};

/** One exam: how far the marking has come, or its results. */
export function ExamDetailModal({ exam, onClose, portal }: ExamDetailModalProps) {
  const leaveFor: ExamFormProps['leaveFor'] = (open) => {
    onClose();
    runAfterInteractions(open);
  };
  const Form = exam?.status === 'results' ? ResultsForm : SubjectsForm;
  return (
    <BottomSheet visible={!!exam} hasCloseButton onClose={onClose}>
      {exam ? <Form portal={portal} exam={exam} onClose={onClose} leaveFor={leaveFor} /> : null}
    </BottomSheet>
  );
}
