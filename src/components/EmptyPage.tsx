import { View } from 'react-native';
import { FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import type { IconDrawing } from './IconDrawing';

type EmptyPageProps = { Icon: IconDrawing; title: string; text: string };

/** Fills a page whose list has nothing to show yet. */
export function EmptyPage({ Icon, title, text }: EmptyPageProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.column}>
      <View style={styles.disc}>
        <Icon size={48} color={colors.textMuted} />
      </View>
      <AppText look="heading" style={styles.title}>
        {title}
      </AppText>
      <AppText look="body" style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.sm, padding: Spacing.xl },
  disc: {
    width: 100,
    height: 100,
    marginBottom: Spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  title: { fontSize: moderateScale(FontSize.lg), textAlign: 'center' },
  text: { textAlign: 'center' },
}));
