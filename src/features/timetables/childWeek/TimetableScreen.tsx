import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { LoadingView } from '@/components/LoadingView';
import { Pager } from '@/components/Pager';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useChildLoad } from '@/core/account/useChildLoad';
import { dataOf } from '@/core/http/replies';
import type { SelectedStudent } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { DayList } from '../shared/DayList';
import { DayTabs } from '../shared/DayTabs';
import { DAY_KEYS, type DayKey, getTodayKey } from '../shared/slotStatus';
import { entriesOf, isBreak, toRow } from './childTimetable';
import { timetableAPI } from './timetableAPI';

async function getSchedule({ id }: SelectedStudent) {
  const { schedule } = await dataOf(timetableAPI.getTimetable(id));
  if (!schedule) throw new Error('The answer holds no week');
  return schedule;
}

/** The week of the guardian's chosen child, one day a page. */
export function TimetableScreen() {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const load = useChildLoad({ subject: 'timetable' }, getSchedule);
  const [day, setDay] = useState(getTodayKey);
  const schedule = load.data;

  const renderDay = (key: DayKey) => (
    <DayList
      load={load}
      rows={schedule ? entriesOf(schedule, key).map((entry) => toRow(entry, key, colors.primary, t)) : []}
      color={colors.primary}
    />
  );
  const lessons = schedule && entriesOf(schedule, day).filter((entry) => !isBreak(entry)).length;
  return (
    <View style={styles.screen}>
      <ScreenHeader title={t('timetable.title')} />
      {load.status === 'loading' ? (
        <LoadingView text={t('timetable.loading')} />
      ) : (
        <>
          <View style={styles.top}>
            <DayTabs
              days={DAY_KEYS.map((key) => ({ key, label: t(`timetable.${key.slice(0, 3)}`) }))}
              activeDay={day}
              onDayPress={setDay}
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
          <Pager pages={DAY_KEYS} activePage={day} onPageShown={setDay} renderPage={renderDay} />
        </>
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  top: { gap: Spacing.md, padding: Spacing.md, paddingBottom: 0 },
  dayLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Spacing.sm },
}));
