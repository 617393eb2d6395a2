import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FontFamily, moderateScale } from '@/theme';
import { AppText } from './AppText';

/** Says that a list has nothing to show. */
export const EmptyState = ({ icon, message }: { icon?: ReactNode; message: string }) => (
  <View style={styles.column}>
    {icon ? <View style={styles.icon}>{icon}</View> : null}
    <AppText style={styles.message}>{message}</AppText>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingVertical: moderateScale(32), paddingHorizontal: moderateScale(24) },
  icon: { marginBottom: moderateScale(12) },
  message: { fontFamily: FontFamily.regular, fontSize: moderateScale(14), color: '#999999', textAlign: 'center' },
});
