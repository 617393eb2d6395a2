import type { IconDrawing } from '@/components/IconDrawing';
import type { AppParams } from '../appRoutes';

/** What an item opens. */
export type MenuRoute = keyof AppParams;

/** A tile of a menu. */
export type MenuGridItem = {
  icon: IconDrawing;
  labelKey: string;
  gradientColors: readonly [string, string];
  navKey: MenuRoute;
};

/** A row of a menu, with one line that says what is behind it. */
export type MenuListItem = {
  icon: IconDrawing;
  titleKey: string;
  subtitleKey: string;
  iconColor: string;
  iconBgColor: string;
  arrowColor: string;
  ArrowIcon: IconDrawing;
  navKey: MenuRoute;
};

/** A row that says how much is waiting behind it. */
export type MenuBadgeItem = Omit<MenuListItem, 'arrowColor' | 'ArrowIcon'> & { badgeCount: number };
