import Trash2 from 'lucide-react-native/icons/trash-2';
import { type ReactNode, useState } from 'react';
import { Animated, PanResponder, Pressable, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { hasNativeDriver } from '@/platform/nativeDriver';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';

const ACTION_WIDTH = moderateScale(80);
/** A row that was pulled out further stays open. */
const OPEN_FROM = 40;
/** The row follows the finger more slowly, as if it were heavy. */
const FRICTION = 2;
const SLOP = 10;

const driver = { useNativeDriver: hasNativeDriver };

/** Lets a finger pull a row aside; below it lies the button that deletes. */
function createSwipe() {
  const offset = new Animated.Value(0, driver);
  let start = 0;
  let shown = 0;
  const settle = (rest: number) => {
    start = rest;
    Animated.spring(offset, { toValue: rest, bounciness: 0, ...driver }).start();
  };
  const letGo = () => settle(shown < -OPEN_FROM ? -ACTION_WIDTH : 0);
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > SLOP && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove(_event, { dx }) {
      shown = Math.min(0, Math.max(-ACTION_WIDTH, start + dx / FRICTION));
      offset.setValue(shown);
    },
    onPanResponderRelease: letGo,
    onPanResponderTerminate: letGo,
  });
  return { offset, panHandlers, close: () => settle(0) };
}

export function SwipeToDelete({ onDelete, children }: { onDelete: () => void; children: ReactNode }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [{ offset, panHandlers, close }] = useState(createSwipe);
  const grow = (closed: number) => offset.interpolate({ inputRange: [-ACTION_WIDTH, 0], outputRange: [1, closed] });
  return (
    <View style={styles.row} {...panHandlers}>
      <Animated.View style={[styles.action, { opacity: grow(0), transform: [{ scale: grow(0.5) }] }]}>
        <Pressable
          role="button"
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          onPress={() => {
            close();
            onDelete();
          }}
        >
          <Trash2 size={moderateScale(20)} color={colors.white} />
          <AppText style={styles.label}>{t('homework.detail.delete')}</AppText>
        </Pressable>
      </Animated.View>
      <Animated.View style={{ transform: [{ translateX: offset }] }}>{children}</Animated.View>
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
  pressed: { opacity: 0.7 },
  label: { color: colors.white, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
}));
