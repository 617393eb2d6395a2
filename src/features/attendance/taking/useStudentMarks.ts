import { useTheme } from '@/theme';
import { STUDENT_MARKS } from '../marks';

/** The marks in the colours of the theme. */
export function useStudentMarks() {
  const { colors } = useTheme();
  return STUDENT_MARKS.map((mark) => ({ ...mark, color: colors[mark.name] }));
}
