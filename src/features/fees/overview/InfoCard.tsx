import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { moderateScale, styleFactory, useTheme } from '@/theme';

/** Good to know, below a list. */
export function InfoCard({ title, text }: { title: string; text: string }) {
  const styles = createStyles(useTheme().colors);
  return (
    <Card style={styles.card}>
      <AppText look="label">{`ℹ️ ${title}`}</AppText>
      <AppText look="detail">{text}</AppText>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: 4, marginTop: moderateScale(16), borderColor: colors.infoBg, backgroundColor: colors.infoBg },
}));
