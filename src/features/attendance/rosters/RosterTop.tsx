import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CountsCard } from '@/components/CountsCard';
import type { MarkKind } from '@/components/markKind';
import { SearchField } from '@/components/SearchField';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { Notice } from '../Notice';

type RosterTopProps<Name extends string> = {
  date: string;
  marks: MarkKind<Name>[];
  counts?: Record<Name, number>;
  notice?: string;
  query: string;
  onQueryChange: (query: string) => void;
};

/** What stands above the people of every roster. */
export function RosterTop<Name extends string>(props: RosterTopProps<Name>) {
  const { date, marks, counts, notice, query, onQueryChange } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.column}>
      <AppText look="label" style={styles.date}>
        {date}
      </AppText>
      <CountsCard marks={marks} counts={counts} />
      {notice ? <Notice text={notice} /> : null}
      <SearchField query={query} onQueryChange={onQueryChange} placeholder={t('staff.attendance.searchByNameOrRoll')} />
    </View>
  );
}

const createStyles = styleFactory(() => ({
  column: { gap: moderateScale(12), marginBottom: Spacing.xs },
  date: { textAlign: 'right' },
}));
