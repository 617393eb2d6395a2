import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing } from '@/theme';
import { AppText } from './AppText';

/** Rows of a menu or of the settings that belong together. */
export const SettingsSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <AppText role="heading" look="heading">
      {title}
    </AppText>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: Spacing.sm } });
