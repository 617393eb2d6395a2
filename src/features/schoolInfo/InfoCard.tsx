import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { FontSize, moderateScale, Radius, Shadows, Spacing } from '@/theme';

/** Light in both themes: some glyphs are dark. */
export const GlyphSpot = ({ children }: { children: ReactNode }) => (
  <View aria-hidden style={styles.spot}>
    {typeof children === 'string' ? <Text allowFontScaling={false}>{children}</Text> : children}
  </View>
);

type InfoCardProps = { glyph: ReactNode; title: string; children: ReactNode };

/** One part of what a school says of itself. */
export const InfoCard = ({ glyph, title, children }: InfoCardProps) => (
  <Card style={styles.card}>
    <View style={styles.titleRow}>
      <GlyphSpot>{glyph}</GlyphSpot>
      <AppText role="heading" look="heading" style={styles.title}>
        {title}
      </AppText>
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { ...Shadows.level1, shadowOpacity: 0.06, gap: Spacing.md },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  spot: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: '#E0F7FA',
  },
  title: { flex: 1, fontSize: moderateScale(FontSize.lg) },
});
