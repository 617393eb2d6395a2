import { Path, Svg } from 'react-native-svg';
import type { SocialPlatform } from './schoolInfoTypes';

const DRAWINGS: Record<SocialPlatform, string> = {
  facebook:
    'M24 12.07C24 5.4 18.63 0 12 0S0 5.4 0 12.07C0 18.1 4.39 23.09 10.13 24v-8.44H7.08v-3.49h3.05V9.41c0-3.02 1.79-4.69 4.53-4.69 1.31 0 2.68.24 2.68.24v2.97h-1.51c-1.49 0-1.96.93-1.96 1.89v2.25h3.33l-.53 3.49h-2.8V24C19.61 23.09 24 18.1 24 12.07Z',
  twitter:
    'M23.95 4.57a10 10 0 0 1-2.82.78 4.96 4.96 0 0 0 2.16-2.72c-.95.55-2 .95-3.13 1.18a4.92 4.92 0 0 0-8.38 4.48C7.69 8.09 4.07 6.13 1.64 3.16a4.92 4.92 0 0 0 1.52 6.57 4.9 4.9 0 0 1-2.23-.61v.06a4.92 4.92 0 0 0 3.95 4.83 5 5 0 0 1-2.21.08 4.94 4.94 0 0 0 4.6 3.42A9.87 9.87 0 0 1 0 19.54a13.99 13.99 0 0 0 7.55 2.21c9.05 0 14-7.5 14-13.98 0-.21 0-.42-.02-.63a9.94 9.94 0 0 0 2.42-2.57Z',
  instagram:
    'M7 1h10a6 6 0 0 1 6 6v10a6 6 0 0 1-6 6H7a6 6 0 0 1-6-6V7a6 6 0 0 1 6-6Zm0 2.2A3.8 3.8 0 0 0 3.2 7v10A3.8 3.8 0 0 0 7 20.8h10a3.8 3.8 0 0 0 3.8-3.8V7A3.8 3.8 0 0 0 17 3.2ZM12 6.4a5.6 5.6 0 1 1 0 11.2 5.6 5.6 0 0 1 0-11.2Zm0 2.2a3.4 3.4 0 1 0 0 6.8 3.4 3.4 0 0 0 0-6.8ZM18 4.7a1.3 1.3 0 1 1 0 2.6 1.3 1.3 0 0 1 0-2.6Z',
  youtube: 'M4 4.5h16a4 4 0 0 1 4 4v7a4 4 0 0 1-4 4H4a4 4 0 0 1-4-4v-7a4 4 0 0 1 4-4Zm5.6 4v7l6.2-3.5Z',
};

type SocialIconProps = { platform: SocialPlatform; size?: number; color?: string };

export const SocialIcon = ({ platform, size = 24, color = '#000000' }: SocialIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={DRAWINGS[platform]} fill={color} fillRule="evenodd" />
  </Svg>
);
