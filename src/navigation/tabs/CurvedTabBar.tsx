import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Badge } from '@/components/Badge';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { fittingLine } from '@/platform/fittingLine';
import { TAB_BAR_HEIGHT } from '@/routing/tabBarSize';
import { FontFamily, moderateScale, type ThemeColors, useTheme } from '@/theme';
import { isMyanmarLanguage, withLocaleTextStyle } from '@/theme/localeText';
import type { RoleTab } from './RoleTabs';
import { TabBarShape } from './TabBarShape';

const BUTTON_SIZE = 56;
const BUTTON_RISE = 30;

type CurvedTabBarProps = BottomTabBarProps & { tabs: RoleTab[]; badges: Record<string, number> };

export function CurvedTabBar({ state, navigation, tabs, badges }: CurvedTabBarProps) {
  const { t, language } = useAppTranslation();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { colors, isDark } = useTheme();
  const look = isDark ? darkLook(colors) : LIGHT_LOOK;
  const isMyanmar = isMyanmarLanguage(language);
  const height = TAB_BAR_HEIGHT + bottom;

  const tabProps = (name: string) => {
    const route = state.routes.find((one) => one.name === name);
    return {
      role: 'tab' as const,
      'aria-selected': route === state.routes[state.index],
      onPress() {
        const event = navigation.emit({ type: 'tabPress', target: route?.key, canPreventDefault: true });
        if (!event.defaultPrevented) navigation.navigate(name);
      },
    };
  };

  return (
    <View style={[styles.bar, { height }]} role="tablist">
      <TabBarShape
        width={width}
        height={height}
        color={look.bar}
        rimColor={look.rim}
        gapColor={colors.background}
        button={{ radius: BUTTON_SIZE / 2, rise: BUTTON_RISE - BUTTON_SIZE / 2 }}
      />
      {tabs.map(({ name, labelKey, icon: Icon }) => {
        if (!labelKey) {
          return (
            <Pressable
              key={name}
              {...tabProps(name)}
              aria-label={t('common.dashboard')}
              style={({ pressed }) => [
                styles.button,
                { backgroundColor: look.button },
                pressed && styles.pressedButton,
              ]}
            >
              <Icon size={26} color="#FFFFFF" />
            </Pressable>
          );
        }
        const props = tabProps(name);
        const color = props['aria-selected'] ? look.selected : look.plain;
        const unread = badges[name] ? t('notifications.unreadCount', { count: badges[name] }) : '';
        return (
          <Pressable
            key={name}
            {...props}
            aria-label={[t(labelKey), unread].filter(Boolean).join(', ')}
            style={({ pressed }) => [styles.cell, pressed && styles.pressedCell]}
          >
            <View>
              <Icon size={22} color={color} />
              <Badge count={badges[name] ?? 0} style={styles.badge} />
            </View>
            <Text
              style={[withLocaleTextStyle(styles.label, isMyanmar), { color }]}
              {...fittingLine}
              maxFontSizeMultiplier={1.3}
            >
              {t(labelKey)}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const BLUE = '#37ABDD';
const LIGHT_LOOK = {
  bar: BLUE,
  rim: BLUE,
  button: BLUE,
  selected: '#FFFFFF',
  // White at 70 % on the blue, as one colour: where a translucent drawing's lines cross, they would show.
  plain: '#C3E6F5',
};
const darkLook = ({ surface, border, primary, textTertiary }: ThemeColors) => ({
  bar: surface,
  rim: border,
  button: primary,
  selected: primary,
  plain: textTertiary,
});

const styles = StyleSheet.create({
  // Lies over the screens, which show beside its corners.
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: 6,
  },
  // The icons stand on one line, however tall the labels below them are.
  cell: { flex: 1, minWidth: 0, height: TAB_BAR_HEIGHT, alignItems: 'center', gap: 3, paddingTop: 13 },
  pressedCell: { opacity: 0.7 },
  label: {
    maxWidth: '100%',
    paddingHorizontal: 1,
    fontFamily: FontFamily.medium,
    fontSize: moderateScale(9),
    textAlign: 'center',
  },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    marginTop: -BUTTON_RISE,
    marginHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE / 2,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.15,
    shadowRadius: 8,
    elevation: 8,
  },
  pressedButton: { opacity: 0.8 },
  badge: {
    position: 'absolute',
    top: -6,
    right: -8,
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 4,
    backgroundColor: '#FF3B30',
  },
});
