import Bell from 'lucide-react-native/icons/bell';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type EmptyNotificationsProps = { title: string; text: string };

/** Stands where the notifications would be. */
export function EmptyNotifications({ title, text }: EmptyNotificationsProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.column}>
      <View style={styles.disc}>
        <Bell size={48} color={colors.textMuted} />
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
