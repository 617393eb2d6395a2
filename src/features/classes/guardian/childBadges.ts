import Medal from 'lucide-react-native/icons/medal';
import Star from 'lucide-react-native/icons/star';
import Trophy from 'lucide-react-native/icons/trophy';
import type { Translate } from '@/i18n/i18n';
import type { StudentBadge } from '../shared/BadgeRows';
import { paleColorOf } from '../shared/classColors';
import type { ChildProfile } from './childProfile';

export type ChildBadge = StudentBadge & { id: 'rank' | 'leader' | 'excellence' };

/** What the child is praised for, as far as it has loaded. */
export function calculateBadges({ profile, rankings, subjects = [] }: ChildProfile, t: Translate): ChildBadge[] {
  const toBadge = (id: ChildBadge['id'], label: string, color: string, Icon: ChildBadge['Icon']) => ({
    id,
    label,
    color,
    backgroundColor: paleColorOf(color),
    Icon,
  });
  const badges: ChildBadge[] = [];
  const rank = rankings?.current_class_rank ?? 0;
  if (rank >= 1 && rank <= 3) badges.push(toBadge('rank', `${t('profile.classRank')}: ${rank}`, '#F59E0B', Trophy));
  if (profile?.basic_information.is_class_leader) {
    badges.push(toBadge('leader', t('profile.classLeader'), '#EC4899', Star));
  }
  const best = subjects.find(({ grade }) => grade === 'A+');
  // "Excellence" stays in English in every language.
  if (best) badges.push(toBadge('excellence', `${best.name || t('profile.academic')} Excellence`, '#8B5CF6', Medal));
  return badges;
}

/** To lead a class is no result. */
export const isHighAchiever = (badges: ChildBadge[]) => badges.some(({ id }) => id !== 'leader');
