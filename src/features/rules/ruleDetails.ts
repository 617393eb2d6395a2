import { getLocalizedValue } from '@/i18n/localizedFields';
import type { RuleDetail, SchoolRule } from './rulesTypes';

const joinParagraphs = (...texts: string[]) => texts.filter(Boolean).join('\n\n');

export const mapRuleToDetail = (rule: SchoolRule): RuleDetail => ({
  title: getLocalizedValue(rule, 'title'),
  description: getLocalizedValue(rule, 'description'),
  severity: rule.severity,
});

/** The office reads the full wording, where there is one, and what follows a breach. */
export function mapStaffRuleToDetail(rule: SchoolRule): RuleDetail {
  const { title, description, severity } = mapRuleToDetail(rule);
  const text = getLocalizedValue(rule, 'text');
  const consequence = getLocalizedValue(rule, 'consequence');
  if (text || title === description) {
    return { title: '', description: joinParagraphs(text || title, consequence), severity };
  }
  return { title, description: joinParagraphs(description, consequence) || title, severity };
}

/** Rules without a place come first. */
export const inOrder = (rules: SchoolRule[]) => [...rules].sort((a, b) => (a.order ?? 0) - (b.order ?? 0));
