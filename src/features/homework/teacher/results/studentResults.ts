import { writeTimeStamp } from '../../homeworkTimes';
import type { HomeworkResultDetail, HomeworkResultRow } from '../../homeworkTypes';

export type StudentResult = {
  id: HomeworkResultRow['id'];
  name: string;
  rollNumber: string;
  /** None while the work has not been marked. */
  score: number | null;
  remarks?: string;
  submittedAt?: string;
  status: 'graded' | 'submitted' | 'pending';
};

const STATUSES = ['graded', 'submitted', 'pending'] as const;

function toResult({ id, name, student_id, grade, status, feedback, submitted_at }: HomeworkResultRow): StudentResult {
  const score = grade ?? null;
  // Some schools have further words for what was handed in, such as "late".
  const said = STATUSES.find((one) => one === status.toLowerCase()) ?? (submitted_at ? 'submitted' : 'pending');
  return {
    id,
    name,
    rollNumber: student_id,
    score,
    remarks: feedback,
    submittedAt: writeTimeStamp(submitted_at),
    status: score === null ? said : 'graded',
  };
}

/** Who has marks comes first, the best of all at the top, and who has handed in nothing comes last. */
function compareResults(a: StudentResult, b: StudentResult): number {
  const byStatus = STATUSES.indexOf(a.status) - STATUSES.indexOf(b.status);
  const byBeingScored = Number(a.score === null) - Number(b.score === null);
  return byStatus || byBeingScored || (b.score ?? 0) - (a.score ?? 0) || a.name.localeCompare(b.name);
}

/** What a homework's record says of the class. */
export function toClassResults({ students: sent, total_students, submitted_count, ...homework }: HomeworkResultDetail) {
  const students = sent.map(toResult);
  const results = [...students].sort(compareResults);
  const total = total_students ?? results.length;
  const submitted = submitted_count ?? results.filter(({ status }) => status !== 'pending').length;
  const className = [homework.grade, homework.class].filter(Boolean).join(' ');
  return {
    title: homework.title,
    className,
    context: [className, homework.subject].filter(Boolean).join(' • '),
    /** In the school's own order. */
    students,
    results,
    counts: { total, submitted, pending: Math.max(0, total - submitted) },
  };
}

const GRADES = [
  { from: 90, letter: 'A', color: '#10B981' },
  { from: 75, letter: 'B', color: '#3B82F6' },
  { from: 60, letter: 'C', color: '#F59E0B' },
  { from: 50, letter: 'D', color: '#F97316' },
];

/** By the bare score: nobody says what the full marks are. */
export const gradeOf = (score: number) => GRADES.find(({ from }) => score >= from) ?? { letter: 'F', color: '#EF4444' };
