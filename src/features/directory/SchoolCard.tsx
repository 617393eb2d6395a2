import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { SchoolSummary } from './directoryTypes';

type SchoolCardProps = { school: SchoolSummary; onPress: () => void };

/** A school in a list. */
export function SchoolCard({ school, onPress }: SchoolCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.texts}>
        <AppText style={styles.name}>{school.short_name || school.name}</AppText>
        {school.type ? (
          <View style={styles.badge}>
            <AppText style={styles.type}>{school.type}</AppText>
          </View>
        ) : null}
      </View>
      <ChevronRight size={moderateScale(22)} color={colors.textTertiary} />
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { color: colors.textPrimary, fontFamily: FontFamily.semiBold, fontSize: moderateScale(FontSize.md) },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  type: { color: colors.textSecondary, fontFamily: FontFamily.semiBold, fontSize: moderateScale(FontSize.sm) },
}));
