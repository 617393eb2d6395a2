import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { ListLoad } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { Pager } from '@/components/Pager';
import { Screen } from '@/components/Screen';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useChildLoad } from '@/core/account/useChildLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { DayList } from '../shared/DayList';
import { DayTabs } from '../shared/DayTabs';
import { DAY_KEYS, type DayKey, getTodayKey } from '../shared/slotStatus';
import { useChosenDay } from '../shared/useChosenDay';
import { entriesOf, getSchedule, isBreak, type Schedule, toRow } from './childTimetable';

type WeekLoad = ListLoad & { data: Schedule | undefined };

/** The week of the guardian's chosen child, one day a page. */
export function TimetableScreen() {
  const { t } = useAppTranslation();
  const load = useChildLoad({ subject: 'timetable' }, ({ id }) => getSchedule(id));
  return (
    <Screen>
      <ScreenHeader title={t('timetable.title')} subtitle={load.child?.name} />
      <Week load={load} />
    </Screen>
  );
}

/** Knows the day by itself: turning the page leaves the load as it is, and the pages need not be drawn again. */
function Week({ load }: { load: WeekLoad }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { day = 'monday', chooseDay } = useChosenDay(DAY_KEYS);
  if (load.status === 'loading') return <LoadingView text={t('timetable.loading')} />;

  const lessons = load.data && entriesOf(load.data, day).filter((entry) => !isBreak(entry)).length;
  return (
    <>
      <View style={styles.top}>
        <DayTabs
          days={DAY_KEYS.map((key) => ({ key, label: t(`timetable.${key.slice(0, 3)}`) }))}
          activeDay={day}
          onDayPress={chooseDay}
          color={colors.primary}
          today={getTodayKey()}
        />
        <View style={styles.dayLine}>
          <AppText look="heading" role="heading">
            {t(`timetable.${day}`)}
          </AppText>
          <AppText look="body">{`${lessons ?? '--'} ${t('timetable.classes')}`}</AppText>
        </View>
      </View>
      <Pager
        pages={DAY_KEYS}
        activePage={day}
        onPageShown={chooseDay}
        renderPage={(key) => <DayPage load={load} day={key} />}
      />
    </>
  );
}

const DayPage = memo(function DayPage({ load, day }: { load: WeekLoad; day: DayKey }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const entries = load.data ? entriesOf(load.data, day) : [];
  return (
    <DayList load={load} rows={entries.map((entry) => toRow(entry, day, colors.primary, t))} color={colors.primary} />
  );
});

const createStyles = styleFactory(() => ({
  top: { gap: Spacing.md, padding: Spacing.md, paddingBottom: 0 },
  dayLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
}));
