import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { View } from 'react-native';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';

export function PayslipTile({ color, backgroundColor }: { color: string; backgroundColor: string }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.tile, { backgroundColor }]}>
      <ReceiptText size={moderateScale(20)} color={color} />
    </View>
  );
}

const createStyles = styleFactory(() => ({
  tile: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
}));
