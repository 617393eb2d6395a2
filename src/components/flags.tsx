import type { ReactNode } from 'react';
import Svg, { G, Path, Rect } from 'react-native-svg';

/** A star of five points around the origin, 10 units from its middle to each of them. */
const STAR = 'M0 -10L2.2 -3.1L9.5 -3.1L3.6 1.2L5.9 8.1L0 3.8L-5.9 8.1L-3.6 1.2L-9.5 -3.1L-2.2 -3.1Z';

const Flag = ({ children }: { children: ReactNode }) => (
  <Svg width="100%" height="100%" viewBox="0 0 24 24">
    {children}
  </Svg>
);

export const UnitedKingdomFlag = () => (
  <Flag>
    <Rect width={24} height={24} fill="#012169" />
    <Path d="M0 0L24 24M24 0L0 24" stroke="#FFFFFF" strokeWidth={5} />
    <Path d="M0 0L24 24M24 0L0 24" stroke="#C8102E" strokeWidth={2} />
    <Path d="M12 0V24M0 12H24" stroke="#FFFFFF" strokeWidth={8} />
    <Path d="M12 0V24M0 12H24" stroke="#C8102E" strokeWidth={4.5} />
  </Flag>
);

export const MyanmarFlag = () => (
  <Flag>
    <Rect width={24} height={8} fill="#FECB00" />
    <Rect y={8} width={24} height={8} fill="#34B233" />
    <Rect y={16} width={24} height={8} fill="#EA2839" />
    <G transform="translate(12 12.5) scale(0.9)">
      <Path d={STAR} fill="#FFFFFF" />
    </G>
  </Flag>
);

export const ChinaFlag = () => (
  <Flag>
    <Rect width={24} height={24} fill="#EE1C25" />
    {[
      'translate(8 9) scale(0.5)',
      'translate(15 4.5) scale(0.15)',
      'translate(18 7.5) scale(0.15)',
      'translate(18 11.5) scale(0.15)',
      'translate(15 14.5) scale(0.15)',
    ].map((transform) => (
      <G key={transform} transform={transform}>
        <Path d={STAR} fill="#FFFF00" />
      </G>
    ))}
  </Flag>
);
