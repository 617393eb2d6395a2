import Plus from 'lucide-react-native/icons/plus';
import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Avatar } from '@/components/Avatar';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { MonthStepper } from '@/components/MonthStepper';
import { Touchable } from '@/components/Touchable';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import type { RecordId } from '@/core/session/types';
import type { Month } from '@/dates/calendar';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { ReportScreen } from './ReportScreen';
import { studentFacts } from './studentFacts';

export type ReportedStudent = {
  studentName?: string;
  rollNo?: RecordId;
  gender?: string;
  avatarUrl?: string;
  classLabel?: string;
};

type MonthPageProps<Entry> = {
  title: string;
  color: string;
  ids: unknown[];
  student: ReportedStudent;
  hasAvatar?: boolean;
  month: Month;
  onMonthChange: (month: Month) => void;
  /** What the month holds. */
  load: KeyedLoad<Entry[]>;
  renderEntry: (entry: Entry, place: number) => ReactElement;
  emptyText: string;
  /** Stands before the month's entries. */
  draftCard?: ReactElement | null;
  addLabel: string;
  isAdding?: boolean;
  onAdd: () => void;
  /** The sheet to which the round button leads. */
  children: ReactNode;
};

/** A student's reports of a month, between which the teacher steps, with a button that adds one. */
export function MonthPage<Entry>(props: MonthPageProps<Entry>) {
  const { title, color, ids, student, hasAvatar, load, draftCard, renderEntry, isAdding = false } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const bottom = useSheetClearance();
  const { studentName = '', rollNo, gender, avatarUrl, classLabel } = student;

  const banner = (
    <View style={styles.banner}>
      {hasAvatar ? (
        <Avatar name={studentName || '?'} imageUrl={avatarUrl} size={moderateScale(48)} style={styles.avatar} />
      ) : null}
      <View style={styles.texts}>
        <AppText look="heading" numberOfLines={1} style={styles.white}>
          {studentName}
        </AppText>
        <AppText look="body" style={styles.white}>
          {[studentFacts(rollNo, gender, t), classLabel].filter(Boolean).join(' • ')}
        </AppText>
      </View>
    </View>
  );
  // An empty month of which the last load failed may not be empty any more.
  const isUnsure = load.hasFailed && load.data?.length === 0;
  return (
    <ReportScreen title={title} color={color} header={banner} ids={ids}>
      <LoadedList
        load={isUnsure ? { ...load, data: undefined } : load}
        data={load.data ?? []}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => renderEntry(item, index)}
        ListHeaderComponent={
          <View style={styles.top}>
            <MonthStepper month={props.month} onMonthChange={props.onMonthChange} iconColor={color} />
            <AppText role="heading" look="heading">
              {t('academicReport.history')}
            </AppText>
            {draftCard}
          </View>
        }
        emptyText={draftCard ? undefined : props.emptyText}
        contentContainerStyle={{ paddingBottom: bottom + moderateScale(80) }}
        color={color}
      />
      <Touchable
        aria-label={props.addLabel}
        aria-busy={isAdding}
        onPress={props.onAdd}
        style={[styles.add, { bottom, backgroundColor: color }]}
      >
        {isAdding ? <ActivityIndicator color={colors.white} /> : <Plus size={moderateScale(26)} color={colors.white} />}
      </Touchable>
      {props.children}
    </ReportScreen>
  );
}

const createStyles = styleFactory((colors) => ({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: Spacing.sm },
  avatar: { backgroundColor: 'rgba(255,255,255,0.25)' },
  texts: { flex: 1, gap: 2 },
  white: { color: colors.white },
  top: { gap: Spacing.md },
  add: {
    position: 'absolute',
    right: Spacing.md,
    width: moderateScale(56),
    height: moderateScale(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    ...Shadows.level2,
  },
}));
