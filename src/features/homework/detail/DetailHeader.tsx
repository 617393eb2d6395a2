import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CloseButton } from '@/components/CloseButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontSize, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';

type DetailHeaderProps = { title?: string; onClose: () => void };

export function DetailHeader({ title, onClose }: DetailHeaderProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.header}>
      <AppText role="heading" look="heading" style={styles.title} numberOfLines={2}>
        {title || t('homework.detail.title')}
      </AppText>
      <CloseButton onPress={onClose} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: Spacing.md,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  title: { flex: 1, fontSize: moderateScale(FontSize.lg) },
}));
