import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { lookOfCategory } from './reportLooks';

/** Stands for a report's category before its title. */
export function CategoryTile({ category }: { category: string }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { icon, backgroundColor, borderColor } = lookOfCategory(category, colors, t);
  return (
    <View aria-hidden style={[styles.tile, { backgroundColor, borderColor }]}>
      <AppText style={styles.icon} allowFontScaling={false}>
        {icon}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory(() => ({
  tile: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 1,
  },
  icon: { fontSize: moderateScale(20) },
}));
