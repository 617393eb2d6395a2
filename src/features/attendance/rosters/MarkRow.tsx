import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { ATTENDANCE_GREEN } from '../marks';

type MarkRowProps = {
  name: string;
  details: (string | undefined)[];
  isChanged?: boolean;
  /** The person's marks. */
  children: ReactNode;
};

/** A person of a roster. */
export function MarkRow({ name, details, isChanged = false, children }: MarkRowProps) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.row, isChanged && styles.changed]}>
      <View style={styles.texts}>
        <AppText style={styles.name}>{name}</AppText>
        {details.map((detail) =>
          detail ? (
            <AppText key={detail} style={styles.detail}>
              {detail}
            </AppText>
          ) : null,
        )}
      </View>
      {children}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingVertical: moderateScale(10),
    paddingHorizontal: moderateScale(14),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  changed: { borderColor: `${ATTENDANCE_GREEN}55` },
  texts: { flex: 1, gap: 2 },
  name: { color: colors.textPrimary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.base) },
  detail: { color: colors.textSecondary, fontFamily: FontFamily.regular, fontSize: moderateScale(FontSize.sm) },
}));
