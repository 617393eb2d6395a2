import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { FontFamily, inkOf, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { SchoolSummary } from '../directoryTypes';
import { listNameOf } from '../schoolTexts';
import { formatDistanceKm } from './formatDistanceKm';
import type { SchoolRowRecord } from './nearbySchools';

type SchoolRowProps = SchoolRowRecord & { onPress: (school: SchoolSummary) => void };

/** A school with its address and how far away it is, as far as both are known. */
export const SchoolRow = memo(({ school, address, distanceKm, onPress }: SchoolRowProps) => {
  const styles = createStyles(useTheme().colors);
  return (
    <Touchable onPress={() => onPress(school)} style={styles.row}>
      <View style={styles.texts}>
        <AppText look="label">{listNameOf(school)}</AppText>
        {address ? (
          <AppText look="detail" numberOfLines={1}>
            {address}
          </AppText>
        ) : null}
        {school.type ? (
          <AppText look="detail" style={styles.type}>
            {school.type}
          </AppText>
        ) : null}
      </View>
      {distanceKm === undefined ? null : <AppText style={styles.distance}>{formatDistanceKm(distanceKm)}</AppText>}
    </Touchable>
  );
});

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: colors.neutral200,
  },
  texts: { flex: 1, gap: 2 },
  type: { color: colors.textMuted },
  distance: { color: inkOf(TeacherColors.headerBackground, colors), fontFamily: FontFamily.bold, fontSize: 13 },
}));
