import { useTheme } from '@/theme';
import type { IconDrawing } from './IconDrawing';
import { type ListItemProps, ListItemRow } from './ListItemRow';

type ListItemCardProps = ListItemProps & { ArrowIcon?: IconDrawing; arrowColor?: string };

/** A row of a menu, as wide as the screen. */
export function ListItemCard({ ArrowIcon, arrowColor, ...item }: ListItemCardProps) {
  const { colors } = useTheme();
  return (
    <ListItemRow {...item} label={item.title} hint={item.subtitle}>
      {ArrowIcon ? <ArrowIcon size={20} color={arrowColor ?? colors.primary} /> : null}
    </ListItemRow>
  );
}
