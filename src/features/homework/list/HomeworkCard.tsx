import BookOpen from 'lucide-react-native/icons/book-open';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Clock from 'lucide-react-native/icons/clock';
import Paperclip from 'lucide-react-native/icons/paperclip';
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { IconLine } from '@/components/IconLine';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { HOMEWORK_TYPE_COLORS } from '../homeworkRules';
import { dateRangeOf, timeRangeOf } from '../homeworkTimes';
import type { Homework } from '../homeworkTypes';
import { HomeworkPills } from './HomeworkPills';

type HomeworkCardProps = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'> & {
  homework: Homework;
  onPress: () => void;
  /** Stands at the end of the row with the times. */
  mark?: ReactNode;
  /** How far the work has come, below everything else. */
  children: ReactNode;
};

/** What the cards of all roles have in common. */
export function HomeworkCard({ homework, mark, children, ...card }: HomeworkCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const color = HOMEWORK_TYPE_COLORS[homework.type ?? 'Regular'];
  const className = [homework.grade, homework.class].filter(Boolean).join(' ');
  const context = [className, homework.subject].filter(Boolean).join(' • ');
  const dates = dateRangeOf(homework);
  const times = timeRangeOf(homework);

  return (
    <Card {...card} style={styles.card}>
      <View style={styles.top}>
        <View style={[styles.icon, { backgroundColor: `${color}20` }]}>
          <BookOpen size={moderateScale(20)} color={color} />
        </View>
        <View style={styles.texts}>
          <AppText look="heading" numberOfLines={2}>
            {homework.title || 'Untitled Homework'}
          </AppText>
          {homework.description ? (
            <AppText look="body" numberOfLines={1}>
              {homework.description}
            </AppText>
          ) : null}
          {context ? <AppText look="detail">{context}</AppText> : null}
          {homework.teacherName ? <AppText look="detail">{homework.teacherName}</AppText> : null}
        </View>
      </View>
      <HomeworkPills status={homework.status} type={homework.type} />
      {dates ? (
        <View style={styles.facts}>
          <IconLine Icon={CalendarDays} text={dates} />
          {homework.attachments.length > 0 ? (
            <IconLine Icon={Paperclip} text={`${homework.attachments.length} ${t('homework.attachments')}`} />
          ) : null}
        </View>
      ) : null}
      {times ? (
        <View style={styles.facts}>
          <IconLine Icon={Clock} text={times} />
          {mark}
        </View>
      ) : null}
      <View style={styles.footer}>{children}</View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: moderateScale(10) },
  top: { flexDirection: 'row', gap: 12 },
  icon: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  texts: { flex: 1, gap: 4 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.md, rowGap: 4 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    paddingTop: moderateScale(10),
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
}));
