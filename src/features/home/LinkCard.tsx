import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import type { IconDrawing } from '@/components/IconDrawing';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type LinkCardProps = {
  Icon: IconDrawing;
  /** As #RRGGBB. */
  iconColor: string;
  title: string;
  subtitle?: string;
  /** The words on the pill. */
  action?: string;
  onPress: () => void;
};

/** Leads from a home to the screen that holds the rest. */
export function LinkCard({ Icon, iconColor, title, subtitle, action, onPress }: LinkCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const ink = inkOf(colors.primary, colors);
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={[styles.tile, { backgroundColor: `${iconColor}18` }]}>
        <Icon size={moderateScale(22)} color={iconColor} />
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          {subtitle ? <AppText style={styles.subtitle}>{subtitle}</AppText> : null}
        </View>
        <View style={styles.pill}>
          <AppText style={[styles.action, { color: ink }]}>{action ?? t('home.viewAll')}</AppText>
          <ArrowRight size={moderateScale(14)} color={ink} />
        </View>
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  tile: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  // Where the pill is long, as in Myanmar or in large letters, it goes below the texts.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 6 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: '56%', gap: 2 },
  title: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  subtitle: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  action: { fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
