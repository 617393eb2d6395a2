import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { StatusPill } from '@/components/StatusPill';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type TimelineCardProps = Pick<ComponentProps<typeof Card>, 'onPress' | 'aria-label'> & {
  color: string;
  /** Behind the icon and the badge. */
  paleColor: string;
  Icon: IconDrawing;
  /** Whether the lesson has begun: fills its dot. */
  hasBegun?: boolean;
  title: string;
  /** Below the title; those without a text are left out. */
  details: (string | null | undefined)[];
  badge?: string;
  children?: ReactNode;
};

/** One part of a school day. The line beside the cards joins them to a day. */
export function TimelineCard(props: TimelineCardProps) {
  const { color, paleColor, Icon, hasBegun, title, details, badge, children, ...card } = props;
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row}>
      <View style={styles.timeline}>
        <View style={[styles.dot, { borderColor: color }, hasBegun && { backgroundColor: color }]} />
        <View style={[styles.line, { backgroundColor: `${color}30` }]} />
      </View>
      <Card {...card} style={styles.card}>
        <View style={styles.top}>
          <View style={[styles.icon, { backgroundColor: paleColor }]}>
            <Icon size={moderateScale(20)} color={color} />
          </View>
          <View style={styles.texts}>
            <View style={styles.titleLine}>
              <AppText look="heading" style={[styles.title, { color: inkOf(color, colors) }]}>
                {title}
              </AppText>
              {badge ? <StatusPill label={badge} color={color} backgroundColor={paleColor} /> : null}
            </View>
            {details.map((detail) =>
              detail ? (
                <AppText key={detail} look="detail">
                  {detail}
                </AppText>
              ) : null,
            )}
          </View>
        </View>
        {children}
      </Card>
    </View>
  );
}

const DOT = 14;

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', gap: 10 },
  timeline: { width: DOT, alignItems: 'center', paddingTop: moderateScale(28) },
  dot: { width: DOT, height: DOT, borderRadius: Radius.full, borderWidth: 3, backgroundColor: colors.surface },
  line: { flex: 1, width: 2 },
  // The room between two cards belongs to the upper one, so that the line reaches the next dot.
  card: { flex: 1, gap: 10, marginBottom: 10, padding: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  texts: { flex: 1, gap: 2 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  title: { flex: 1 },
}));
