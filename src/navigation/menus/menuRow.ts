import ArrowRight from 'lucide-react-native/icons/arrow-right';
import type { IconDrawing } from '@/components/IconDrawing';
import type { MenuListItem, MenuRoute } from './menuItems';

/** An icon's colour, and the light tint of the square behind it. */
const ACCENTS = {
  green: ['#16A34A', '#DCFCE7'],
  orange: ['#F97316', '#FFEDD5'],
  amber: ['#F59E0B', '#FEF3C7'],
  gold: ['#E09400', '#FEF3C7'],
  blue: ['#2563EB', '#DBEAFE'],
  sky: ['#0EA5E9', '#E0F2FE'],
  ocean: ['#0593D3', '#E0F2FE'],
  azure: ['#0C8DD6', '#DBEAFE'],
  purple: ['#8B5CF6', '#EDE9FE'],
} as const;

/** A row whose description stands under its title's key with "Desc" at the end, as most do. */
export function menuRow(
  navKey: MenuRoute,
  icon: IconDrawing,
  titleKey: string,
  accent: keyof typeof ACCENTS,
): MenuListItem {
  const [iconColor, iconBgColor] = ACCENTS[accent];
  return {
    navKey,
    icon,
    titleKey,
    subtitleKey: `${titleKey}Desc`,
    iconColor,
    iconBgColor,
    arrowColor: iconColor,
    ArrowIcon: ArrowRight,
  };
}
