import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

const CORNER = 24;
/** How far the bar keeps from the round button, and how softly the gap opens at the top. */
const GAP = 7;
const SHOULDER = 12;

/** A system shadow follows the bar's box; these rims, one over another, follow its curve. */
const SHADOW_RIMS = [2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22, 24];

type TabBarShapeProps = {
  width: number;
  height: number;
  color: string;
  rimColor: string;
  /** The colour of the ring around the button: what scrolls by below would show there in scraps. */
  gapColor: string;
  /** The round button that the bar makes room for; its middle lies `rise` above the bar's upper edge. */
  button: { radius: number; rise: number };
};

/** A bar with rounded upper corners, which goes around the button in its middle. */
export function TabBarShape({ width, height, color, rimColor, gapColor, button }: TabBarShapeProps) {
  const middle = width / 2;
  const radius = button.radius + GAP;
  // Each shoulder is an arc that touches the upper edge and the arc around the button.
  const reach = Math.sqrt((radius + SHOULDER) ** 2 - (SHOULDER + button.rise) ** 2);
  const share = radius / (radius + SHOULDER);
  const touchX = reach * share;
  const touchY = (SHOULDER + button.rise) * share - button.rise;
  const headroom = radius + button.rise;
  const path = [
    `M0 ${height}V${CORNER}A${CORNER} ${CORNER} 0 0 1 ${CORNER} 0`,
    `H${middle - reach}A${SHOULDER} ${SHOULDER} 0 0 1 ${middle - touchX} ${touchY}`,
    `A${radius} ${radius} 0 0 0 ${middle + touchX} ${touchY}`,
    `A${SHOULDER} ${SHOULDER} 0 0 1 ${middle + reach} 0`,
    `H${width - CORNER}A${CORNER} ${CORNER} 0 0 1 ${width} ${CORNER}V${height}`,
  ].join('');

  return (
    <View style={styles.shape}>
      <Svg width={width} height={height + headroom} viewBox={`0 ${-headroom} ${width} ${height + headroom}`}>
        {SHADOW_RIMS.map((rim) => (
          <Path key={rim} d={path} fill="none" stroke="#000000" strokeOpacity={0.01} strokeWidth={rim} />
        ))}
        <Circle cx={middle} cy={-button.rise} r={radius} fill={gapColor} />
        <Path d={path} fill={color} stroke={rimColor} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ shape: { position: 'absolute', left: 0, bottom: 0, pointerEvents: 'none' } });
