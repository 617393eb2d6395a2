import Users from 'lucide-react-native/icons/users';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderPanel } from '@/components/HeaderPanel';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type ClassPanelProps = {
  icon: ReactNode;
  title: string;
  /** Below the title; those without a text are left out. */
  details: (string | undefined)[];
  /** How many students there are, as far as that is known. */
  count?: number;
  /** Behind the number. */
  unit?: string;
};

/** Says in a screen's header which class the screen is about. */
export function ClassPanel({ icon, title, details, count, unit }: ClassPanelProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const renderDetail = (detail: string | undefined, index: number) =>
    detail ? (
      <AppText key={index} style={styles.detail}>
        {detail}
      </AppText>
    ) : null;
  return (
    <HeaderPanel style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <AppText look="heading" style={styles.title}>
          {title}
        </AppText>
        {details.map(renderDetail)}
      </View>
      {count !== undefined ? (
        <View style={styles.pill} accessible aria-label={`${t('classDetail.students')}: ${count}`}>
          <Users size={moderateScale(14)} color="#E91E63" />
          <AppText style={styles.count}>{unit ? `${count} ${unit}` : count}</AppText>
        </View>
      ) : null}
    </HeaderPanel>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.white },
  detail: { color: colors.white, fontFamily: FontFamily.regular, fontSize: moderateScale(13) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.xs,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: Radius.full,
    backgroundColor: '#FFFFFF',
  },
  count: { color: '#1C1C1E', fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
