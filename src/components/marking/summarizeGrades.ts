type CountedRow = {
  /** A number, or nothing. */
  marks: string;
  /** What of it the school has not got. */
  typed?: object;
};

/** How far the marking has come. What the school has not got counts for the average only, which is in percent. */
export function summarizeGrades(rows: CountedRow[], maxMarks: number) {
  const marks = rows.flatMap((row) => (row.marks ? Number(row.marks) : []));
  const sum = marks.reduce((total, mark) => total + mark, 0);
  return {
    total: rows.length,
    graded: rows.filter((row) => row.marks && !row.typed).length,
    notSent: rows.filter(({ typed }) => typed).length,
    average: marks.length && (sum / marks.length / maxMarks) * 100,
  };
}
