import type { RecordId } from '@/core/session/types';

export type SchoolRule = {
  title?: string;
  description?: string;
  /** The full wording, and what follows a breach: only the office reads them. */
  text?: string;
  consequence?: string;
  severity?: string;
  order?: number;
};

export type RuleCategory = {
  id: RecordId;
  title?: string;
  rules_count?: number;
  icon_bg_color?: string | null;
  /** A few of the rules, in short and in one language only. */
  preview_rules?: string[];
  is_active?: boolean | null;
  /** Not all lists carry them. */
  rules?: SchoolRule[];
};

/** A rule as it is read. */
export type RuleDetail = { title: string; description: string; severity?: string };
