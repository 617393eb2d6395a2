import { getActiveRole } from '@/core/session/storedSession';
import { inOrder, mapRuleToDetail, mapStaffRuleToDetail } from './ruleDetails';
import { rulesService } from './rulesService';
import type { RuleCategory, RuleDetail, SchoolRule } from './rulesTypes';

const PALE_TEAL = '#CCFBF1';

/** In what roles differ when they read the school's rules. Texts may be keys. */
export type RulesPortal = {
  getCategories: () => Promise<RuleCategory[]>;
  /** The category with its rules, which the list may lack. */
  getDetail: (category: RuleCategory) => Promise<RuleCategory>;
  readRules: (rules: SchoolRule[]) => RuleDetail[];
  /** Shows a category before its rules are there. */
  opensAtOnce: boolean;
  emptyText?: string;
  /** For a failure that explains nothing. */
  failedText: string;
};

const isTeacher = async () => (await getActiveRole()) === 'teacher';

const FAMILY_PORTAL: RulesPortal = {
  getCategories: async () => rulesService.getRules((await isTeacher()) ? 'teacher' : 'guardian'),
  async getDetail(category) {
    if (category.rules.length > 0 || !(await isTeacher())) return category;
    const { rules } = await rulesService.getRuleCategoryDetail('teacher', category.id);
    return { ...category, rules };
  },
  readRules: (rules) => rules.map(mapRuleToDetail),
  opensAtOnce: false,
  failedText: 'Failed to load rules',
};

const officePortal = (role: 'staff' | 'admin'): RulesPortal => ({
  getCategories: async () =>
    (await rulesService.getRules(role))
      .filter(({ is_active: isActive }) => isActive !== false)
      .map((category) => ({ ...category, icon_bg_color: category.icon_bg_color || PALE_TEAL })),
  getDetail: ({ id }) => rulesService.getRuleCategoryDetail(role, id),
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
