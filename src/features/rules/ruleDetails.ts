import { isList, listOf } from '@/core/http/replies';
import { getLocalizedValue } from '@/i18n/localizedFields';
import type { RuleCategory, RuleDetail, SchoolRule } from './rulesTypes';

const joinParagraphs = (...texts: string[]) => texts.filter(Boolean).join('\n\n');

/** The texts that say in short what a category is about. */
export const previewsOf = ({ preview_rules: previews }: RuleCategory): string[] =>
  isList(previews) ? Object.values(previews).filter((text) => typeof text === 'string' && text.trim() !== '') : [];

export const mapRuleToDetail = (rule: SchoolRule): RuleDetail => ({
  title: getLocalizedValue(rule, 'title'),
  description: getLocalizedValue(rule, 'description'),
  severity: rule.severity,
});

/** The office reads the full wording, where there is one, and what follows a breach. */
export function mapStaffRuleToDetail(rule: SchoolRule): RuleDetail {
  const { severity } = rule;
  const text = getLocalizedValue(rule, 'text');
  const title = getLocalizedValue(rule, 'title').trim();
  const description = getLocalizedValue(rule, 'description').trim();
  const consequence = getLocalizedValue(rule, 'consequence');
  if (text || title === description) {
    return { title: '', description: joinParagraphs(text || title, consequence), severity };
  }
  return { title, description: joinParagraphs(description, consequence) || title, severity };
}

const placeOf = ({ order }: SchoolRule) => Number(order) || 0;

export const inOrder = (rules?: SchoolRule[]) => listOf(rules).sort((a, b) => placeOf(a) - placeOf(b));
