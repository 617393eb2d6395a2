import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { DayFilterName } from './useDayFilter';

type FilterTabsProps = { activeFilter: DayFilterName; onFilterPress: (filter: DayFilterName) => void };

/** Today, or a day of one's choice. */
export function FilterTabs({ activeFilter, onFilterPress }: FilterTabsProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.bar} role="tablist">
      {(['today', 'custom'] as const).map((filter) => {
        const isActive = filter === activeFilter;
        return (
          <Pressable
            key={filter}
            role="tab"
            aria-label={t(`attendance.${filter}`)}
            aria-selected={isActive}
            onPress={() => onFilterPress(filter)}
            style={({ pressed }) => [styles.tab, isActive && styles.activeTab, pressed && styles.pressed]}
          >
            <AppText style={[styles.label, isActive && styles.activeLabel]}>{t(`attendance.${filter}`)}</AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  bar: {
    flexDirection: 'row',
    margin: Spacing.md,
    marginBottom: Spacing.sm,
    padding: 4,
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: moderateScale(40),
    borderRadius: Radius.full,
  },
  activeTab: { backgroundColor: colors.listIconTeal },
  pressed: { opacity: 0.7 },
  label: { color: colors.textSecondary, fontFamily: FontFamily.medium, fontSize: moderateScale(FontSize.base) },
  activeLabel: { color: colors.white, fontFamily: FontFamily.bold },
}));
