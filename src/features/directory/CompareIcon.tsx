import { Rect, Svg } from 'react-native-svg';
import type { IconDrawing } from '@/components/IconDrawing';

/** Two schools side by side. */
export const CompareIcon: IconDrawing = ({ size = 24, color = '#FFFFFF' }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" stroke={color} strokeWidth={2}>
    <Rect x={3} y={3} width={7} height={18} rx={1.5} />
    <Rect x={14} y={3} width={7} height={18} rx={1.5} />
  </Svg>
);
