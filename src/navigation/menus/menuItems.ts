import ArrowRight from 'lucide-react-native/icons/arrow-right';
import type { IconDrawing } from '@/components/IconDrawing';
import type { AppParams } from '../appRoutes';

export type MenuTarget = {
  /** The route that the item opens. */
  navKey: keyof AppParams;
  params?: object;
};

/** A tile of a menu. */
type MenuGridItem = MenuTarget & {
  icon: IconDrawing;
  labelKey: string;
  gradientColors: readonly [string, string];
};

/** A row of a menu, with one line that says what is behind it. */
type MenuListItem = MenuTarget & {
  icon: IconDrawing;
  titleKey: string;
  subtitleKey: string;
  iconColor: string;
  iconBgColor: string;
  arrowColor: string;
  ArrowIcon: IconDrawing;
};

/** A row that says how much is waiting behind it. */
type MenuBadgeItem = Omit<MenuListItem, 'arrowColor' | 'ArrowIcon'> & { badgeCount: number };

export type MenuSection = {
  titleKey: string;
  /** The colour of the bar before the title. */
  indicator?: 'secondary' | 'warning';
  tiles?: MenuGridItem[];
  rows?: MenuListItem[];
  badgeRows?: MenuBadgeItem[];
};

/** An icon's colour, and the light tint of the square behind it. */
const ACCENTS = {
  green: ['#16A34A', '#DCFCE7'],
  orange: ['#F97316', '#FFEDD5'],
  amber: ['#F59E0B', '#FEF3C7'],
  gold: ['#E09400', '#FEF3C7'],
  blue: ['#2563EB', '#DBEAFE'],
  cyan: ['#50C8FB', '#EDF8FF'],
  sky: ['#0EA5E9', '#E0F2FE'],
  ocean: ['#0593D3', '#E0F2FE'],
  azure: ['#0C8DD6', '#DBEAFE'],
  purple: ['#8B5CF6', '#EDE9FE'],
} as const;

/** A row whose description stands under its title's key with "Desc" at the end, as most do. */
export function menuRow(
  navKey: keyof AppParams,
  icon: IconDrawing,
  titleKey: string,
  accent: keyof typeof ACCENTS,
  subtitleKey = `${titleKey}Desc`,
): MenuListItem {
  const [iconColor, iconBgColor] = ACCENTS[accent];
  return { navKey, icon, titleKey, subtitleKey, iconColor, iconBgColor, arrowColor: iconColor, ArrowIcon: ArrowRight };
}

export const menuTile = (
  navKey: keyof AppParams,
  icon: IconDrawing,
  labelKey: string,
  gradientColors: MenuGridItem['gradientColors'],
): MenuGridItem => ({ navKey, icon, labelKey, gradientColors });
