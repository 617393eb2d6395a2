import Check from 'lucide-react-native/icons/check';
import Users from 'lucide-react-native/icons/users';
import X from 'lucide-react-native/icons/x';
import type { MarkKind } from '@/components/markKind';
import { idOf, record, textOf } from '@/core/reading/readers';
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

/** What servers call the marks. */
const MARK_WORDS = new Map<string, CollectionMark>([
  ['collected', 'collected'],
  ['submitted', 'collected'],
  ['graded', 'collected'],
  ['not_collected', 'not_collected'],
  ['uncollected', 'not_collected'],
]);

const readFields = record({
  id: idOf,
  name: textOf,
  roll_number: textOf,
  rollNumber: textOf,
  collection_status: textOf,
  collectionStatus: textOf,
  status: textOf,
  avatar: textOf,
});

/** A student with the mark that the school has. */
export function readCollectionStudent(sent: unknown) {
  const { id, name, avatar: avatarUrl, ...student } = readFields(sent);
  const word = student.collection_status || student.collectionStatus || student.status;
  return {
    id,
    name,
    rollNumber: student.roll_number || student.rollNumber,
    collectionStatus: MARK_WORDS.get(word.toLowerCase()) ?? null,
    avatarUrl,
  };
}
