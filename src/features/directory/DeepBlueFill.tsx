import { GradientFill } from '@/components/GradientFill';

/** Under white letters, beside the lighter blue of the bars. */
export const DeepBlueFill = () => <GradientFill colors={['#1B7FC4', '#14518A']} />;
