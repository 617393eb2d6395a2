import BookOpen from 'lucide-react-native/icons/book-open';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

/** Says in a screen's header which homework the screen is about. */
export function HomeworkPanel({ title, context }: { title?: string; context: string }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.panel}>
      <BookOpen size={moderateScale(24)} color="#FFFFFF" />
      <View style={styles.texts}>
        <AppText look="heading" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.context}>{context}</AppText>
      </View>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: Spacing.sm,
    padding: 12,
    borderRadius: Radius.lg,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.white },
  context: { color: colors.white, fontFamily: FontFamily.regular, fontSize: moderateScale(13) },
}));
