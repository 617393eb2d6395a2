import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, inkOf, moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { HOMEWORK_STATUS_COLORS, HOMEWORK_STATUSES, type HomeworkStatus } from '../homeworkRules';

const LABEL_KEYS: Record<HomeworkStatus, string> = {
  upcoming: 'homework.upcoming',
  ongoing: 'homework.ongoing',
  completed: 'homework.completed',
  results: 'homework.resultsTab',
};

type StatusTabsProps = { activeTab: HomeworkStatus; onTabPress: (tab: HomeworkStatus) => void };

export function StatusTabs({ activeTab, onTabPress }: StatusTabsProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row} role="tablist">
      {HOMEWORK_STATUSES.map((status) => {
        const isActive = status === activeTab;
        return (
          <Pressable
            key={status}
            role="tab"
            aria-selected={isActive}
            onPress={() => onTabPress(status)}
            style={({ pressed }) => [styles.tab, isActive && styles.activeTab, pressed && styles.pressed]}
          >
            <AppText
              {...fittingLine}
              style={[
                styles.label,
                isActive && [styles.activeLabel, { color: inkOf(HOMEWORK_STATUS_COLORS[status], colors) }],
              ]}
            >
              {t(LABEL_KEYS[status])}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    margin: Spacing.md,
    marginBottom: 0,
    padding: 4,
    borderRadius: Radius.md,
    backgroundColor: colors.isDark ? colors.surfaceSecondary : colors.backgroundTertiary,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 4,
    borderRadius: Radius.sm,
  },
  activeTab: { backgroundColor: colors.surface, ...(!colors.isDark && { ...Shadows.small, shadowOpacity: 0.08 }) },
  pressed: { opacity: 0.7 },
  label: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(13), textAlign: 'center' },
  activeLabel: { fontFamily: FontFamily.bold, fontWeight: '700' },
}));
