import { flagOf, idOf, numberOf, record, rows, textOf, texts, type ValueOf } from '@/core/reading/readers';

export const readRule = record({
  title: textOf,
  title_mm: textOf,
  description: textOf,
  description_mm: textOf,
  // The full wording, and what follows a breach: only the office reads them.
  text: textOf,
  text_mm: textOf,
  consequence: textOf,
  consequence_mm: textOf,
  severity: textOf,
  order: numberOf,
});
export type SchoolRule = ValueOf<typeof readRule>;

export const readRuleCategory = record({
  id: idOf,
  title: textOf,
  title_mm: textOf,
  rules_count: numberOf,
  icon_bg_color: textOf,
  /** A few of the rules, in short and in one language only. */
  preview_rules: texts,
  is_active: flagOf,
  /** Not all lists carry them. */
  rules: rows(readRule),
});
export type RuleCategory = ValueOf<typeof readRuleCategory>;

/** A rule as it is read. */
export type RuleDetail = { title: string; description: string; severity?: string };
