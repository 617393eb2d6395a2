/** By grade, from the first on. */
const GRADE_COLORS = [
  '#F97316', '#EAB308', '#22C55E', '#3B82F6', '#A855F7', '#EC4899',
  '#F97316', '#14B8A6', '#6366F1', '#0EA5E9', '#10B981', '#F59E0B',
]; // biome-ignore format: one list of colours

export const gradeColor = (grade: string | undefined) => {
  const digits = String(grade ?? '').replace(/\D/g, '');
  return (/^[1-9]/.test(digits) && GRADE_COLORS[Number(digits) - 1]) || '#14B8A6';
};

/** "Grade 5 — A". */
export const classTitle = ({ grade, section }: { grade?: string; section?: string }) =>
  [grade, section].filter(Boolean).join(' — ');
