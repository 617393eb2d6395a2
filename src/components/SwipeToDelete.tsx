import Trash2 from 'lucide-react-native/icons/trash-2';
import { type ReactNode, useState } from 'react';
import { Animated, PanResponder, View, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '@/platform/nativeDriver';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Touchable } from './Touchable';

const ACTION_WIDTH = moderateScale(80);
/** A row that was pulled out further stays open. */
const OPEN_FROM = 40;
/** The row follows the finger more slowly, as if it were heavy. */
const FRICTION = 2;
const SLOP = 10;

const driver = { useNativeDriver: hasNativeDriver };

/** Lets a finger pull a row aside; below it lies the button that deletes. */
function createSwipe(onPulled: (isPulled: boolean) => void) {
  const offset = new Animated.Value(0, driver);
  let start = 0;
  let shown = 0;
  const settle = (rest: number) => {
    start = rest;
    Animated.spring(offset, { toValue: rest, bounciness: 0, ...driver }).start();
  };
  const letGo = () => {
    onPulled(false);
    settle(shown < -OPEN_FROM ? -ACTION_WIDTH : 0);
  };
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > SLOP && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => onPulled(true),
    onPanResponderMove(_event, { dx }) {
      shown = Math.min(0, Math.max(-ACTION_WIDTH, start + dx / FRICTION));
      offset.setValue(shown);
    },
    onPanResponderRelease: letGo,
    onPanResponderTerminate: letGo,
  });
  return { offset, panHandlers, open: () => settle(-ACTION_WIDTH), close: () => settle(0) };
}

/** Whoever moves by keyboard has no finger on the row. Browsers also give the focus back after a question. */
const isFromKeyboard = ({ target }: { target: unknown }) =>
  (target as { matches?: (selector: string) => boolean }).matches?.(':focus-visible') !== false;

/** Goes to the card in the row: phones' screen readers offer it in place of the swipe. */
export const asSpokenAction = (label: string, onDelete: () => void) => ({
  accessibilityActions: [{ name: 'delete', label }],
  onAccessibilityAction: onDelete,
});

type SwipeToDeleteProps = {
  label: string;
  /** Browsers read the button out before its row, right after the one above: its name says which one it deletes. */
  rowName: string;
  onDelete: () => void;
  children: ReactNode;
};

export function SwipeToDelete({ label, rowName, onDelete, children }: SwipeToDeleteProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isPulled, setIsPulled] = useState(false);
  const [{ offset, panHandlers, open, close }] = useState(() => createSwipe(setIsPulled));
  const grow = (closed: number) => offset.interpolate({ inputRange: [-ACTION_WIDTH, 0], outputRange: [1, closed] });
  return (
    <View style={styles.row} {...panHandlers}>
      <Animated.View style={[styles.action, { opacity: grow(0), transform: [{ scale: grow(0.5) }] }]}>
        <Touchable
          aria-label={`${label}: ${rowName}`}
          onFocus={(event) => isFromKeyboard(event) && open()}
          onBlur={close}
          style={styles.button}
          onPress={() => {
            close();
            onDelete();
          }}
        >
          <Trash2 size={moderateScale(20)} color={colors.white} />
          <AppText style={styles.label}>{label}</AppText>
        </Touchable>
      </Animated.View>
      {/* A mouse that lets go of the card would otherwise press it. */}
      <Animated.View style={{ transform: [{ translateX: offset }], pointerEvents: isPulled ? 'none' : 'auto' }}>
        {children}
      </Animated.View>
    </View>
  );
}

// Otherwise the browser would take the finger for one that scrolls.
const leaveSwipesToRow = { touchAction: 'pan-y' } as ViewStyle;

const createStyles = styleFactory((colors) => ({
  row: leaveSwipesToRow,
  action: { position: 'absolute', top: 0, bottom: 0, right: 0, width: ACTION_WIDTH, paddingLeft: 8 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: Radius.lg,
    backgroundColor: '#EF4444',
  },
  label: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
