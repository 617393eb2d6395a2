import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { FiguresCard } from './FiguresCard';
import type { MarkKind } from './markKind';

type CountsCardProps<Name extends string> = {
  marks: readonly MarkKind<Name>[];
  /** None while they are not known. */
  counts?: Record<Name, number | string>;
};

/** How many people have each mark, side by side. */
export function CountsCard<Name extends string>({ marks, counts }: CountsCardProps<Name>) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const figures = marks.map(({ name, labelKey, color, Icon }) => ({
    label: t(labelKey),
    value: counts?.[name] ?? '-',
    color: colors[color],
    Icon,
  }));
  return <FiguresCard figures={figures} />;
}
