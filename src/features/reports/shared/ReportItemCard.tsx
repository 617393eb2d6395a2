import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { tintOf } from './accents';

export type ReportItem = {
  /** In front of the texts: an icon, or a word on a badge. */
  Icon?: IconDrawing;
  badge?: string;
  title: string;
  subtitle?: string;
  color: string;
  onPress: () => void;
};

/** Leads from a class, a subject, a term or a student to the next screen. */
export function ReportItemCard({ Icon, badge, title, subtitle, color, onPress }: ReportItem) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card aria-label={title} accessibilityHint={subtitle} onPress={onPress} style={styles.card}>
      <View style={[styles.square, !!badge && styles.wide, { backgroundColor: tintOf(color, '22') }]}>
        {Icon ? <Icon size={moderateScale(24)} color={color} /> : null}
        {badge ? (
          <AppText aria-hidden numberOfLines={2} style={[styles.badge, { color: inkOf(tintOf(color), colors) }]}>
            {badge}
          </AppText>
        ) : null}
      </View>
      <View style={styles.texts}>
        <AppText look="label" numberOfLines={1}>
          {title}
        </AppText>
        {subtitle ? (
          <AppText look="detail" numberOfLines={2}>
            {subtitle}
          </AppText>
        ) : null}
      </View>
      <ChevronRight size={moderateScale(20)} color={color} />
    </Card>
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(14) },
  square: {
    width: moderateScale(48),
    minHeight: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  wide: { width: moderateScale(76), padding: moderateScale(6) },
  badge: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm), textAlign: 'center' },
  texts: { flex: 1, gap: 2 },
}));
