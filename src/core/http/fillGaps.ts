/** An empty list is one too. */
const isGap = (value: unknown) => String(value ?? '') === '';

/** A record with what another one knows of the same thing besides. */
export function fillGaps<Record extends object, Known extends object>(record: Record, known: Known): Record & Known {
  const said = Object.entries(record).filter(([, value]) => !isGap(value));
  return { ...record, ...known, ...Object.fromEntries(said) };
}
