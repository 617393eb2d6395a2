import { useNavigation } from '@react-navigation/native';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { HeaderButton } from './HeaderButton';

/** Leads out of a screen that was opened from another one. */
export function HeaderBackButton({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <HeaderButton label="Go back" onPress={onPress ?? goBack}>
      <ArrowLeft size={24} color="#FFFFFF" />
    </HeaderButton>
  );
}
