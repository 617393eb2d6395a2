import type { ReactElement } from 'react';
import { Pressable, View } from 'react-native';
import { fittingLine } from '@/platform/fittingLine';
import { FontFamily, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';

export type PillTab<Id extends string = string> = {
  id: Id;
  /** Already in the user's language. */
  label: string;
  /** Read out in place of the label. */
  description?: string;
  icon?: ReactElement;
  /** Shown in a badge, 0 too. */
  count?: number;
};

type Props<Id extends string> = {
  tabs: PillTab<Id>[];
  activeTab: Id;
  /** Called for the active tab too. The bar follows `activeTab` only. */
  onTabPress: (id: Id) => void;
  variant?: 'default' | 'compact';
  /** Colour of the active tab, where the screen has a colour of its own. */
  activeColor?: string;
  /** "button" where the bar stands on a tab of its own, which may have the same name as one of these. */
  role?: 'tab' | 'button';
};

/** A row of tabs of equal width, the active one filled. */
export function PillTabs<Id extends string>(props: Props<Id>) {
  const { colors } = useTheme();
  const { tabs, activeTab, onTabPress, variant = 'default', activeColor = colors.primary, role = 'tab' } = props;
  const styles = createStyles(colors);
  const isCompact = variant === 'compact';

  return (
    <View style={styles.strip}>
      <View style={styles.track} role={role === 'tab' ? 'tablist' : undefined}>
        {tabs.map(({ id, label, description = label, icon, count }) => {
          const isActive = id === activeTab;
          const hasCount = typeof count === 'number';
          return (
            <Pressable
              key={id}
              role={role}
              aria-label={hasCount ? `${description} ${count}` : description}
              aria-selected={isActive}
              onPress={() => onTabPress(id)}
              style={({ pressed }) => [
                styles.pill,
                isCompact && styles.compactPill,
                isActive && [styles.activePill, { backgroundColor: activeColor }],
                pressed && styles.pressedPill,
              ]}
            >
              {icon && <View style={styles.icon}>{icon}</View>}
              <AppText
                {...fittingLine}
                style={[styles.label, isCompact && styles.compactLabel, isActive && styles.activeLabel]}
              >
                {label}
              </AppText>
              {hasCount && (
                <View style={[styles.badge, isActive && styles.activeBadge]}>
                  <AppText style={[styles.count, isActive && styles.activeCount]}>{count}</AppText>
                </View>
              )}
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const shadow = (offset: number, opacity: number, radius: number, elevation: number) => ({
  shadowColor: '#000000',
  shadowOffset: { width: 0, height: moderateScale(offset) },
  shadowOpacity: opacity,
  shadowRadius: moderateScale(radius),
  elevation,
});

const createStyles = styleFactory((colors) => ({
  strip: {
    paddingTop: Spacing.md,
    // What follows has room of its own above it.
    paddingBottom: Spacing.xs,
    paddingHorizontal: Spacing.md,
    backgroundColor: colors.background,
  },
  track: {
    flexDirection: 'row',
    padding: moderateScale(4),
    borderRadius: moderateScale(24),
    backgroundColor: colors.isDark ? colors.neutral50 : colors.backgroundTertiary,
  },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: moderateScale(6),
    minHeight: moderateScale(40),
    paddingVertical: moderateScale(12),
    // The pills share the width evenly: more padding here would only cut long labels short.
    paddingHorizontal: moderateScale(4),
    borderRadius: moderateScale(20),
  },
  compactPill: { minHeight: moderateScale(32), paddingVertical: moderateScale(8) },
  activePill: shadow(3, 0.15, 6, 4),
  pressedPill: { opacity: 0.7 },
  icon: {
    width: moderateScale(18),
    height: moderateScale(18),
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: {
    flexShrink: 1,
    textAlign: 'center',
    includeFontPadding: false,
    color: colors.textSecondary,
    fontFamily: FontFamily.medium,
    fontWeight: '500',
    fontSize: moderateScale(13),
    lineHeight: moderateScale(22),
  },
  compactLabel: { fontSize: moderateScale(11) },
  activeLabel: { color: colors.white, fontFamily: FontFamily.semiBold, fontWeight: '600' },
  badge: {
    minWidth: moderateScale(24),
    height: moderateScale(24),
    paddingHorizontal: moderateScale(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(12),
    backgroundColor: colors.border,
  },
  activeBadge: { backgroundColor: 'rgba(255,255,255,0.25)' },
  count: {
    color: colors.textSecondary,
    fontFamily: FontFamily.bold,
    fontWeight: '700',
    fontSize: moderateScale(12),
  },
  activeCount: { color: colors.white },
}));
