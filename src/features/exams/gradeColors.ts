const GRADE_COLORS: Record<string, string> = {
  'A+': '#22C55E',
  A: '#22C55E',
  'B+': '#3B82F6',
  B: '#3B82F6',
  'C+': '#F59E0B',
  C: '#F59E0B',
};
const POOR_GRADE_COLOR = '#EF4444';

/** None for "-". */
export const gradeColorOf = (grade: string) => (grade === '-' ? undefined : (GRADE_COLORS[grade] ?? POOR_GRADE_COLOR));
