import { ScreenHeader } from '@/components/ScreenHeader';

/** The bar of a classroom's screen, in Myanmar in every language. */
export const ClassInfoHeader = ({ onBackPress }: { onBackPress?: () => void }) => (
  <ScreenHeader title="စာသင်ခန်း" onBackPress={onBackPress} />
);
