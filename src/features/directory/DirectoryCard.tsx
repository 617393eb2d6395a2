import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

type DirectoryCardProps = {
  /** Stands before the texts. */
  mark?: ReactNode;
  title?: string | null;
  badge?: string | null;
  onPress: () => void;
};

/** Leads on to a region or a school. */
export function DirectoryCard({ mark, title, badge, onPress }: DirectoryCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card onPress={onPress} style={styles.card}>
      {mark}
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        {badge ? (
          <View style={styles.badge}>
            <AppText style={styles.badgeText}>{badge}</AppText>
          </View>
        ) : null}
      </View>
      <ChevronRight size={moderateScale(22)} color={colors.textTertiary} />
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  title: { color: colors.textPrimary, fontFamily: FontFamily.semiBold, fontSize: moderateScale(FontSize.md) },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  badgeText: { color: colors.textSecondary, fontFamily: FontFamily.semiBold, fontSize: moderateScale(FontSize.sm) },
}));
