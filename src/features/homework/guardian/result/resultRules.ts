export type GuardianHomeworkGradeScale = { from: number; grade: string; label: string; color: string };

/** By per cent of the marks. */
const GRADES: GuardianHomeworkGradeScale[] = [
  { from: 90, grade: 'A+', label: 'Excellent', color: '#22C55E' },
  { from: 80, grade: 'A', label: 'Very Good', color: '#22C55E' },
  { from: 70, grade: 'B', label: 'Good', color: '#3B82F6' },
  { from: 60, grade: 'C', label: 'Average', color: '#F59E0B' },
  { from: 50, grade: 'D', label: 'Below Average', color: '#F97316' },
];
const FAILED: GuardianHomeworkGradeScale = { from: 0, grade: 'F', label: 'Fail', color: '#EF4444' };

/** Where no total is known, the score counts as a part of a hundred. */
export function getGradeInfo(score: number, totalMarks: number): GuardianHomeworkGradeScale {
  const percentage = totalMarks > 0 ? (score * 100) / totalMarks : score;
  return GRADES.find(({ from }) => percentage >= from) ?? FAILED;
}

/** Whether the work counts as done, by the server's word for it. */
export const isCompleted = (status: string) => ['submitted', 'graded', 'returned'].includes(status.toLowerCase());
