import { i18n } from './i18n';
import { normalizeLanguageCode } from './languageCode';

type FieldOf<Row> = keyof Row & string;
type ItemsOf<Value> = Value extends readonly (infer Item)[] ? Item[] : never;

/** Without a code: whether the app is in Myanmar now. */
export const isMyanmarLocale = (code?: string | null) => normalizeLanguageCode(code ?? i18n.language) === 'mm';

/** Servers send the Myanmar text of a field beside it: "name" and "name_mm". */
const myanmarValue = (row: object, field: string): unknown =>
  isMyanmarLocale() ? (row as Record<string, unknown>)[`${field}_mm`] : undefined;

export function getLocalizedValue<Row extends object>(row: Row | null | undefined, field: FieldOf<Row>): string {
  if (!row) return '';
  const filled = [myanmarValue(row, field), row[field]].find((value) => typeof value === 'string' && value !== '');
  return (filled as string | undefined) ?? '';
}

/** The first of the fields that says something. */
export function getLocalizedField<Row extends object>(row: Row, fields: readonly FieldOf<Row>[]): string {
  for (const field of fields) {
    const text = getLocalizedValue(row, field).trim();
    if (text) return text;
  }
  return '';
}

export function getLocalizedArray<Row extends object, Field extends FieldOf<Row>>(
  row: Row | null | undefined,
  field: Field,
): ItemsOf<Row[Field]> {
  const own = row?.[field];
  const myanmar = row && myanmarValue(row, field);
  const items = Array.isArray(myanmar) && myanmar.length > 0 ? myanmar : own;
  return (Array.isArray(items) ? items : []) as ItemsOf<Row[Field]>;
}
