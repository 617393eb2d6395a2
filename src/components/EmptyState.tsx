import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing } from '@/theme';
import { AppText } from './AppText';

type EmptyStateProps = { icon?: ReactNode; message: string; hint?: string };

/** Says that a list has nothing to show, and perhaps what to do about it. */
export const EmptyState = ({ icon, message, hint }: EmptyStateProps) => (
  <View style={styles.column}>
    {icon ? <View style={styles.icon}>{icon}</View> : null}
    <AppText look="body" style={styles.text}>
      {message}
    </AppText>
    {hint ? (
      <AppText look="detail" style={styles.text}>
        {hint}
      </AppText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Spacing.xs, padding: Spacing.xl },
  icon: { marginBottom: Spacing.sm },
  text: { textAlign: 'center' },
});
