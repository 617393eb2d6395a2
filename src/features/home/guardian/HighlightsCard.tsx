import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Pressable, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { StatusPill } from '@/components/StatusPill';
import { Touchable } from '@/components/Touchable';
import type { RecordId } from '@/core/session/types';
import {
  FontFamily,
  FontSize,
  inkOf,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  underWhite,
  useTheme,
} from '@/theme';

const SHOWN = 6;

type Highlight = {
  id: RecordId;
  title: string;
  text: string;
  date: string;
  color: string;
  emoji: string;
  /** Beside the emoji of the first. */
  tag: string;
  /** At the foot of the first. */
  footer: string;
  /** At the foot of the others. */
  note: string;
  onPress: () => void;
};

type HighlightsCardProps = {
  Icon: IconDrawing;
  color: string;
  title: string;
  /** Beside the title. */
  count?: { label: string; color: string };
  highlights: Highlight[];
  viewAllLabel: string;
  onViewAll?: () => void;
};

/** News of one kind: the first of them large, the next few in a strip below it. */
export function HighlightsCard(props: HighlightsCardProps) {
  const { Icon, color, title, count, highlights, viewAllLabel, onViewAll } = props;
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [first, ...others] = highlights.slice(0, SHOWN);
  if (!first) return null;
  const backgroundColor = underWhite(first.color);
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <View style={[styles.tile, { backgroundColor: color }]}>
          <Icon size={moderateScale(18)} color={colors.white} />
        </View>
        <AppText role="heading" look="heading" style={styles.grow}>
          {title}
        </AppText>
        {count ? <StatusPill {...count} /> : null}
        {onViewAll ? (
          <Pressable role="button" onPress={onViewAll} hitSlop={14}>
            <AppText look="detail" style={{ color: inkOf(colors.primary, colors) }}>
              {viewAllLabel}
            </AppText>
          </Pressable>
        ) : null}
      </View>
      <Touchable onPress={first.onPress} style={[styles.first, { backgroundColor }]}>
        <View style={styles.line}>
          <AppText style={[styles.white, styles.grow]}>{`${first.emoji} ${first.tag}`}</AppText>
          <AppText style={styles.white}>{first.date}</AppText>
        </View>
        <AppText style={[styles.white, styles.firstTitle]}>{first.title}</AppText>
        <AppText numberOfLines={2} style={styles.white}>
          {first.text}
        </AppText>
        <View style={styles.line}>
          <AppText style={[styles.white, styles.grow]}>{first.footer}</AppText>
          <ArrowRight size={moderateScale(18)} color={colors.white} />
        </View>
      </Touchable>
      {others.length > 0 ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {others.map((one) => (
            <Card key={one.id} onPress={one.onPress} style={styles.other}>
              <View style={[styles.tile, { backgroundColor: one.color }]}>
                <AppText>{one.emoji}</AppText>
              </View>
              <AppText look="label" numberOfLines={1}>
                {one.title}
              </AppText>
              <AppText look="detail" numberOfLines={2}>
                {one.text}
              </AppText>
              <AppText look="detail">{one.note}</AppText>
            </Card>
          ))}
        </ScrollView>
      ) : null}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  grow: { flex: 1 },
  tile: {
    width: moderateScale(32),
    height: moderateScale(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
  },
  first: { gap: Spacing.sm, padding: Spacing.md, borderRadius: Radius.lg },
  white: { color: colors.white, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.sm) },
  firstTitle: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  strip: { gap: 12 },
  other: { width: moderateScale(160), gap: Spacing.xs, padding: 12 },
}));
