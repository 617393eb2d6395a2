import { useNavigation } from '@react-navigation/native';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { HeaderButton } from './HeaderButton';

type HeaderBackButtonProps = { onPress?: () => void; label?: string; color?: string };

/** Leads out of a screen that was opened from another one. */
export function HeaderBackButton({ onPress, label = 'Go back', color = '#FFFFFF' }: HeaderBackButtonProps) {
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <HeaderButton label={label} onPress={onPress ?? goBack}>
      <ArrowLeft size={24} color={color} />
    </HeaderButton>
  );
}
