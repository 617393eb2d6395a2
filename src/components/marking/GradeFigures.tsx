import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import Users from 'lucide-react-native/icons/users';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CountsCard } from '@/components/CountsCard';
import type { MarkKind } from '@/components/markKind';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { summarizeGrades } from './summarizeGrades';

// In English in every language, like the rest of the table.
const FIGURES: MarkKind<'total' | 'graded' | 'notSent' | 'average'>[] = [
  { name: 'total', labelKey: 'Total', color: 'primary', Icon: Users },
  { name: 'graded', labelKey: 'Graded', color: 'success', Icon: CalendarCheck },
  { name: 'notSent', labelKey: 'common.notSent', color: 'warning', Icon: CloudUpload },
  { name: 'average', labelKey: 'Average', color: 'info', Icon: ChartColumn },
];

type GradeFiguresProps = {
  figures: ReturnType<typeof summarizeGrades>;
  /** In one line, to leave room for the keyboard. */
  isCompact: boolean;
};

/** How far the marking has come. */
export function GradeFigures({ figures, isCompact }: GradeFiguresProps) {
  const styles = createStyles(useTheme().colors);
  const { t } = useAppTranslation();
  const { total, graded, notSent } = figures;
  const average = `${figures.average.toFixed(1)}%`;
  if (isCompact) {
    const unsent = notSent > 0 && `${t('common.notSent')}: ${notSent}`;
    const text = [`${graded}/${total} graded`, unsent, `Avg: ${average}`].filter(Boolean).join(' • ');
    return (
      <AppText look="label" style={styles.line}>
        {text}
      </AppText>
    );
  }
  return (
    <View style={styles.card}>
      <CountsCard
        marks={notSent > 0 ? FIGURES : FIGURES.filter(({ name }) => name !== 'notSent')}
        counts={{ ...figures, average }}
      />
    </View>
  );
}

const createStyles = styleFactory(() => ({
  line: { paddingVertical: Spacing.sm, textAlign: 'center' },
  card: { padding: 12 },
}));
