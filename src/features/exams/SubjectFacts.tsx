import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Clock from 'lucide-react-native/icons/clock';
import DoorOpen from 'lucide-react-native/icons/door-open';
import User from 'lucide-react-native/icons/user';
import { View } from 'react-native';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { IconLine } from './IconLine';

type SubjectFactsProps = { date?: string; times?: string; room?: string; examiner?: string };

/** When, where and with whom a subject is examined, as far as that is known. */
export function SubjectFacts({ date, times, room, examiner }: SubjectFactsProps) {
  const styles = createStyles(useTheme().colors);
  const facts = [
    { Icon: CalendarDays, text: date },
    { Icon: Clock, text: times },
    { Icon: DoorOpen, text: room },
    { Icon: User, text: examiner },
  ].filter(({ text }) => text);
  if (facts.length === 0) return null;
  return (
    <View style={styles.grid}>
      {facts.map(({ Icon, text = '' }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the facts keep their order.
        <View key={index} style={styles.fact}>
          <IconLine Icon={Icon} text={text} />
        </View>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 6,
    paddingTop: moderateScale(10),
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  fact: { width: '50%', paddingRight: Spacing.sm },
}));
