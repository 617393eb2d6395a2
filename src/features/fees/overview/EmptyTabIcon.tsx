import { View } from 'react-native';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { FEE_TABS, type FeeTab } from './feeTabs';

/** Stands above the text of a tab that is empty. */
export function EmptyTabIcon({ tab }: { tab: FeeTab }) {
  const { colors } = useTheme();
  const { EmptyIcon } = FEE_TABS[tab];
  return (
    <View style={createStyles(colors).disc}>
      <EmptyIcon size={moderateScale(32)} color={colors.primary} />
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
}));
