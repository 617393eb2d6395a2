import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { badgeText } from '@/components/Badge';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, moderateScale, useTheme } from '@/theme';
import { isMyanmarLanguage, withLocaleTextStyle } from '@/theme/localeText';
import type { RoleTab } from './RoleTabs';
import { TAB_BAR_HEIGHT } from './tabBarSize';

const CORNER = 24;
const BUTTON_SIZE = 56;
const BUTTON_RISE = 30;
/** Half the width of the dip that the round button lies in, and how deep it is. */
const DIP_REACH = 52;
const DIP_DEPTH = 34;

/** A bar with rounded top corners and a dip in its middle. */
function barPath(width: number, height: number) {
  const middle = width / 2;
  return [
    `M0 ${height}V${CORNER}A${CORNER} ${CORNER} 0 0 1 ${CORNER} 0`,
    `H${middle - DIP_REACH}`,
    `C${middle - DIP_REACH * 0.62} 0 ${middle - DIP_REACH * 0.62} ${DIP_DEPTH} ${middle} ${DIP_DEPTH}`,
    `C${middle + DIP_REACH * 0.62} ${DIP_DEPTH} ${middle + DIP_REACH * 0.62} 0 ${middle + DIP_REACH} 0`,
    `H${width - CORNER}A${CORNER} ${CORNER} 0 0 1 ${width} ${CORNER}V${height}Z`,
  ].join('');
}

type CurvedTabBarProps = BottomTabBarProps & { tabs: RoleTab[]; badges?: Record<string, number> };

export function CurvedTabBar({ state, navigation, tabs, badges }: CurvedTabBarProps) {
  const { t, language } = useAppTranslation();
  const { colors, isDark } = useTheme();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const height = TAB_BAR_HEIGHT + bottom;
  const barColor = isDark ? colors.surface : '#37ABDD';
  const isMyanmar = isMyanmarLanguage(language);
  const labelStyle = withLocaleTextStyle(styles.label, isMyanmar);
  const selectedName = state.routes[state.index]?.name;

  const select = (name: string) => {
    const route = state.routes.find((one) => one.name === name);
    const event = navigation.emit({ type: 'tabPress', target: route?.key, canPreventDefault: true });
    if (!event.defaultPrevented) navigation.navigate(name);
  };

  return (
    <View style={[styles.bar, { height, paddingBottom: bottom }]} role="tablist">
      <Svg width={width} height={height} style={[styles.shape]}>
        <Path d={barPath(width, height)} fill={barColor} />
      </Svg>
      {tabs.map(({ name, labelKey, icon: Icon }) => {
        const badgeCount = badges?.[name] ?? 0;
        const isSelected = name === selectedName;
        if (!labelKey) {
          return (
            <View key={name} style={styles.middle}>
              <Pressable
                role="tab"
                aria-label={t('common.dashboard')}
                aria-selected={isSelected}
                onPress={() => select(name)}
                style={({ pressed }) => [
                  styles.button,
                  { backgroundColor: isDark ? colors.primary : '#37ABDD', opacity: pressed ? 0.8 : 1 },
                ]}
              >
                <LayoutDashboard size={26} color="#FFFFFF" />
              </Pressable>
            </View>
          );
        }
        const color = isDark
          ? isSelected
            ? colors.primary
            : colors.textTertiary
          : isSelected
            ? '#FFFFFF'
            : 'rgba(255, 255, 255, 0.7)';
        return (
          <Pressable
            key={name}
            role="tab"
            aria-label={t(labelKey)}
            aria-selected={isSelected}
            onPress={() => select(name)}
            style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
          >
            <View>
              <Icon size={22} color={color} />
              {badgeCount > 0 ? (
                <View style={styles.badge}>
                  <Text style={styles.badgeText}>{badgeText(badgeCount)}</Text>
                </View>
              ) : null}
            </View>
            <Text
              style={[labelStyle, { color }]}
              numberOfLines={isMyanmar ? 2 : 1}
              adjustsFontSizeToFit={!isMyanmar}
              minimumFontScale={0.8}
            >
              {t(labelKey)}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Lies over the screens, which show through its dip.
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: -4 },
    shadowOpacity: 0.12,
    shadowRadius: 12,
  },
  shape: { position: 'absolute', left: 0, bottom: 0 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingVertical: 8 },
  pressed: { opacity: 0.7 },
  label: { fontFamily: FontFamily.medium, fontSize: moderateScale(9), textAlign: 'center' },
  middle: { width: BUTTON_SIZE + 24, alignItems: 'center' },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    marginTop: -BUTTON_RISE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE / 2,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.15,
    shadowRadius: 8,
    elevation: 8,
  },
  badge: {
    position: 'absolute',
    top: -6,
    right: -8,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: '#FF3B30',
  },
  badgeText: { color: '#FFFFFF', fontSize: 10, fontFamily: FontFamily.semibold },
});
