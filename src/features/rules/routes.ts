import { DARK, defineRoutes, LIGHT_BLUE } from '@/routing/defineRoutes';
import { AdminRulesScreen, RulesScreen, StaffRulesScreen } from './RulesScreen';

export type RulesParams = {
  Rules: undefined;
  TeacherRules: undefined;
  StaffRules: undefined;
  AdminRules: undefined;
};

export const rulesRoutes = defineRoutes<RulesParams>({
  Rules: { getComponent: () => RulesScreen, cardColor: LIGHT_BLUE },
  TeacherRules: { getComponent: () => RulesScreen, cardColor: '#000000' },
  StaffRules: { getComponent: () => StaffRulesScreen, cardColor: DARK },
  AdminRules: { getComponent: () => AdminRulesScreen, cardColor: DARK },
});
