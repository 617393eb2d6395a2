import { View } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, Radius, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import { listNameOf } from '../schoolTexts';
import { formatDistanceKm } from './formatDistanceKm';
import type { PlacedSchool } from './nearbySchools';
import { overMap } from './overMap';

export const PIN_HEIGHT = 44;

/** As wide as a finger, its tip at the middle of the lower edge. */
export const Pin = ({ isSelected }: { isSelected: boolean }) => (
  <Svg width={44} height={PIN_HEIGHT} viewBox="0 0 44 44">
    <Path
      d="M22 2C13.7 2 7 8.7 7 17c0 10.7 15 25 15 25s15-14.3 15-25C37 8.7 30.3 2 22 2Z"
      fill={isSelected ? TeacherColors.headerBackground : '#EF4444'}
      stroke="#FFFFFF"
      strokeWidth={2}
    />
    <Circle cx={22} cy={17} r={5.5} fill="#FFFFFF" />
  </Svg>
);

export const POSITION_SIZE = 28;

/** Where the visitor is. */
export const PositionDot = () => (
  <Svg width={POSITION_SIZE} height={POSITION_SIZE} viewBox="0 0 28 28">
    <Circle cx={14} cy={14} r={14} fill="#1472D9" fillOpacity={0.2} />
    <Circle cx={14} cy={14} r={7.5} fill="#1472D9" stroke="#FFFFFF" strokeWidth={2.5} />
  </Svg>
);

/** What the callout of a pin and the card at the lower edge say. */
export function PinTexts({ pin, distanceKm }: PlacedSchool) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.texts}>
      <AppText look="label" style={styles.name}>
        {listNameOf(pin)}
      </AppText>
      {distanceKm === undefined ? null : (
        <AppText look="detail" style={styles.distance}>
          {t('public.map.distanceAway', { distance: formatDistanceKm(distanceKm) })}
        </AppText>
      )}
      <AppText look="detail" numberOfLines={2}>
        {pin.address}
      </AppText>
      {pin.type ? (
        <AppText look="detail" style={styles.type}>
          {pin.type}
        </AppText>
      ) : null}
    </View>
  );
}

/** Stands above the selected pin. */
export function Callout(school: PlacedSchool) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.callout}>
      <View style={styles.bubble}>
        <PinTexts {...school} />
      </View>
      <View style={styles.arrow} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  texts: { flexShrink: 1, gap: 2 },
  name: { fontFamily: FontFamily.bold },
  distance: { color: inkOf(TeacherColors.headerBackground, colors), fontFamily: FontFamily.bold },
  type: { color: colors.textMuted },
  callout: { alignItems: 'center' },
  bubble: {
    width: 220,
    padding: 12,
    borderRadius: Radius.md,
    ...overMap(colors),
  },
  arrow: {
    width: 0,
    height: 0,
    marginBottom: Spacing.xs,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderTopWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: overMap(colors).backgroundColor,
  },
}));
