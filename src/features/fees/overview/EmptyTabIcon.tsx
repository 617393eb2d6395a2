import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { FEE_TABS, type FeeTab } from './feeTabs';

/** Stands above the text of a tab that is empty. */
export function EmptyTabIcon({ tab }: { tab: FeeTab }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.disc}>
      <AppText style={styles.sign}>{FEE_TABS[tab].emptySign}</AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  disc: {
    width: moderateScale(72),
    height: moderateScale(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: `${colors.primary}15`,
  },
  sign: { fontSize: moderateScale(28) },
}));
