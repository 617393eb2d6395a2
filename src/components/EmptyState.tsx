import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FontFamily, moderateScale } from '@/theme';
import { AppText } from './AppText';

type EmptyStateProps = { icon?: ReactNode; message: string; hint?: string };

/** Says that a list has nothing to show, and perhaps what to do about it. */
export const EmptyState = ({ icon, message, hint }: EmptyStateProps) => (
  <View style={styles.column}>
    {icon ? <View style={styles.icon}>{icon}</View> : null}
    <AppText style={styles.message}>{message}</AppText>
    {hint ? <AppText style={[styles.message, styles.hint]}>{hint}</AppText> : null}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingVertical: moderateScale(32), paddingHorizontal: moderateScale(24) },
  icon: { marginBottom: moderateScale(12) },
  message: { fontFamily: FontFamily.regular, fontSize: moderateScale(14), color: '#999999', textAlign: 'center' },
  hint: { marginTop: 4, fontSize: moderateScale(12) },
});
