import Check from 'lucide-react-native/icons/check';
import Users from 'lucide-react-native/icons/users';
import X from 'lucide-react-native/icons/x';
import type { MarkKind } from '@/components/markKind';
import type { RecordId } from '@/core/session/types';

export type CollectionMark = 'collected' | 'not_collected';

export const COLLECTION_MARKS: MarkKind<CollectionMark>[] = [
  { name: 'collected', labelKey: 'homework.collection.collected', color: 'success', Icon: Check },
  { name: 'not_collected', labelKey: 'homework.collection.notCollected', color: 'error', Icon: X },
];

export const COLLECTION_COUNTS: MarkKind<'total' | CollectionMark>[] = [
  { name: 'total', labelKey: 'homework.collection.totalStudents', color: 'primary', Icon: Users },
  ...COLLECTION_MARKS,
];

/** By the student's id. Who has not been decided about is missing. */
export type HomeworkCollectionDraft = Record<string, CollectionMark>;

export const markOf = (draft: HomeworkCollectionDraft, studentId: RecordId): CollectionMark | null =>
  COLLECTION_MARKS.find(({ name }) => name === draft[studentId])?.name ?? null;

/** The mark that a student has already is taken back. */
export function toggleMark(draft: HomeworkCollectionDraft, studentId: RecordId, mark: CollectionMark) {
  const { [studentId]: last, ...others } = draft;
  return last === mark ? others : { ...others, [studentId]: mark };
}
