import { memo } from 'react';
import { Avatar } from '@/components/Avatar';
import { isPicture } from '@/components/fullUrl';
import { MarkCard } from '@/components/MarkCard';
import { MarkCircles } from '@/components/MarkCircles';
import type { RecordId } from '@/core/session/types';
import type { ClassStudent } from '@/features/classes/classTypes';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { COLLECTION_MARKS, type CollectionMark } from './collectionMarks';

type CollectionRowProps = {
  student: ClassStudent;
  mark: CollectionMark | null;
  isFrozen: boolean;
  onMark: (studentId: RecordId, mark: CollectionMark) => void;
};

/** Whether one student has handed the work in. */
export const CollectionRow = memo(function CollectionRow({ student, mark, isFrozen, onMark }: CollectionRowProps) {
  const { t } = useAppTranslation();
  const { id, name, roll_no: rollNumber, avatar } = student;
  const pictureUrl = isPicture(avatar) ? avatar : undefined;
  return (
    <MarkCard
      title={name}
      detail={`${t('homework.collection.rollNo')}: ${rollNumber}`}
      avatar={<Avatar name={name.trim() || '?'} imageUrl={pictureUrl} />}
    >
      <MarkCircles
        marks={COLLECTION_MARKS}
        selected={mark}
        personName={name}
        isDisabled={isFrozen}
        onMark={(chosen: CollectionMark) => onMark(id, chosen)}
      />
    </MarkCard>
  );
});
