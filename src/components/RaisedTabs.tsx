import { View } from 'react-native';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, inkOf, moderateScale, Radius, Shadows, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Touchable } from './Touchable';

type RaisedTabsProps<Id extends string> = {
  /** A tab's label takes its colour while the tab is active. */
  tabs: { id: Id; label: string; color: string }[];
  activeTab: Id;
  onTabPress: (id: Id) => void;
};

/** A row of tabs of equal width, the active one raised. */
export function RaisedTabs<Id extends string>({ tabs, activeTab, onTabPress }: RaisedTabsProps<Id>) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.row} role="tablist">
      {tabs.map(({ id, label, color }) => {
        const isActive = id === activeTab;
        return (
          <Touchable
            key={id}
            role="tab"
            aria-selected={isActive}
            onPress={() => onTabPress(id)}
            style={[styles.tab, isActive && styles.activeTab]}
          >
            <AppText
              {...fittingLine}
              style={[styles.label, isActive && [styles.activeLabel, { color: inkOf(color, colors) }]]}
            >
              {label}
            </AppText>
          </Touchable>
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
  label: { color: colors.textPrimary, fontFamily: FontFamily.medium, fontSize: moderateScale(13), textAlign: 'center' },
  activeLabel: { fontFamily: FontFamily.bold, fontWeight: '700' },
}));
