import { ExplainedError } from '@/core/http/apiErrors';
import { dataOf, listOf } from '@/core/http/replies';
import { getActiveRole } from '@/core/session/storedSession';
import { inOrder, mapRuleToDetail, mapStaffRuleToDetail } from './ruleDetails';
import { rulesService } from './rulesService';
import type { RuleCategory, RuleDetail } from './rulesTypes';

const PALE_TEAL = '#CCFBF1';

/** In what roles differ when they read the school's rules. Texts may be keys. */
export type RulesPortal = {
  getCategories: () => Promise<RuleCategory[]>;
  /** What a category of the list does not say yet, such as its rules. */
  getDetail: (category: RuleCategory) => Promise<Partial<RuleCategory>>;
  readRules: (rules: RuleCategory['rules']) => RuleDetail[];
  /** Shows a category before its rules are there. */
  opensAtOnce: boolean;
  emptyText?: string;
  /** For a failure that explains nothing. */
  failedText: string;
};

const isTeacher = async () => (await getActiveRole()) === 'teacher';

const FAMILY_PORTAL: RulesPortal = {
  async getCategories() {
    const { data } = await rulesService.getRules((await isTeacher()) ? 'teacher' : 'guardian');
    if (!data) throw new ExplainedError();
    return listOf(data.categories);
  },
  async getDetail(category) {
    if (listOf(category.rules).length > 0 || !(await isTeacher())) return category;
    const { data } = await rulesService.getRuleCategoryDetail('teacher', category.id);
    return { rules: data?.rules };
  },
  readRules: (rules) => listOf(rules).map(mapRuleToDetail),
  opensAtOnce: false,
  failedText: 'Failed to load rules',
};

const officePortal = (role: 'staff' | 'admin'): RulesPortal => ({
  async getCategories() {
    const { categories } = await dataOf(rulesService.getRules(role));
    return listOf(categories)
      .filter(({ is_active: isActive }) => isActive !== false)
      .map((category) => ({ ...category, icon_bg_color: category.icon_bg_color || PALE_TEAL }));
  },
  async getDetail({ id, icon_bg_color: color }) {
    const detail = await dataOf(rulesService.getRuleCategoryDetail(role, id));
    return { ...detail, icon_bg_color: detail.icon_bg_color || color };
  },
  readRules: (rules) => inOrder(rules).map(mapStaffRuleToDetail),
  opensAtOnce: true,
  emptyText: 'rules.noRules',
  failedText: 'rules.loadFailed',
});

export const RULES_PORTALS = {
  /** Guardians and teachers. */
  family: FAMILY_PORTAL,
  staff: officePortal('staff'),
  admin: officePortal('admin'),
};
