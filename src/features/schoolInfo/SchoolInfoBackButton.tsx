import { useNavigation } from '@react-navigation/native';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { HeaderButton } from '@/components/HeaderButton';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing } from '@/theme';

/** Stands at the same place above the school's name and above the spinner. */
export function SchoolInfoBackButton({ color }: { color: string }) {
  const { t } = useAppTranslation();
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <HeaderButton label={t('common.back')} onPress={goBack} style={{ margin: Spacing.xs }}>
      <ArrowLeft size={24} color={color} />
    </HeaderButton>
  );
}
