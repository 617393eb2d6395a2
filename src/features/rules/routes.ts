import { comingSoon } from '@/navigation/comingSoon';
import { DARK, defineRoutes, LIGHT_BLUE } from '@/navigation/defineRoutes';

export type RulesParams = {
  Rules: undefined;
  TeacherRules: undefined;
  StaffRules: undefined;
  AdminRules: undefined;
};

export const rulesRoutes = defineRoutes<RulesParams>({
  Rules: comingSoon('utilities.rules', LIGHT_BLUE),
  TeacherRules: comingSoon('utilities.rules', '#000000'),
  StaffRules: comingSoon('utilities.rules', DARK),
  AdminRules: comingSoon('utilities.rules', DARK),
});
