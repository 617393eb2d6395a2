import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type DimensionValue,
  Easing,
  Keyboard,
  Modal,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { beginInteraction } from '@/platform/interactions';
import { useKeyboardHeight } from '@/platform/keyboard';
import { hasNativeDriver } from '@/platform/nativeDriver';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { useDragToClose } from './useDragToClose';
import { useGiveWay } from './useGiveWay';
import { useIsInSight } from './useIsInSight';
import { WindowShield } from './WindowShield';

const SLIDE_MS = 250;
const FADE_MS = 200;

type BottomSheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Without it the sheet is as high as its content, up to most of the screen. */
  height?: DimensionValue;
  maxHeight?: DimensionValue;
  /** Makes it reach up to so far below the top of the window, however much room the keyboard leaves. */
  top?: number;
  /** The content has a button that closes the sheet: to those who listen, the dimmed screen need not be a second one. */
  hasCloseButton?: boolean;
  /** Stands above the content; the sheet can be pulled down by it, as by its handle. */
  header?: ReactNode;
  /** A tap beside it then only hides the keyboard: what the user has typed must not go with it. */
  isForm?: boolean;
  /** Another screen only hides it: it is there again when the user comes back, as a form always is. */
  isResumed?: boolean;
  /** Rows reach the bottom of the screen: a list leaves room below its last row by itself (`useSheetClearance`). */
  children: ReactNode;
};

/** The room that the last row of a sheet needs below it. */
export const useSheetClearance = () => Math.max(useSafeAreaInsets().bottom, Spacing.md);

/** Slides up over the dimmed screen, and down again when it closes; a tap beside it closes it, unless it is a form. */
export function BottomSheet(props: BottomSheetProps) {
  const { onClose, height, maxHeight = '88%', top, header, children } = props;
  const { hasCloseButton = false, isForm = false, isResumed = isForm } = props;
  // It would lie over the screen to which a notification leads as well.
  const isInSight = useIsInSight();
  const visible = props.visible && isInSight;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const window = useWindowDimensions();
  const keyboardHeight = useKeyboardHeight();
  const [isMounted, setIsMounted] = useState(visible);
  const [sheetHeight, setSheetHeight] = useState(window.height);
  const [{ slide, fade }] = useState(() => ({ slide: new Animated.Value(0), fade: new Animated.Value(0) }));
  // What the sheet showed last goes down with it.
  const shownContent = useRef(children);
  if (visible) shownContent.current = children;
  const { offset, dragArea } = useDragToClose(visible, onClose);

  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (props.visible && !isResumed) return navigation?.addListener('blur', () => onClose());
  }, [navigation, props.visible, isResumed, onClose]);

  useGiveWay(props.visible, onClose);

  if (visible && !isMounted) setIsMounted(true);
  useEffect(() => {
    const animate = (value: Animated.Value, duration: number) =>
      Animated.timing(value, {
        toValue: visible ? 1 : 0,
        duration,
        easing: Easing.out(Easing.quad),
        useNativeDriver: hasNativeDriver,
      });
    const animation = Animated.parallel([animate(slide, SLIDE_MS), animate(fade, FADE_MS)]);
    const endSlide = beginInteraction();
    animation.start(({ finished }) => {
      endSlide();
      if (finished && !visible) setIsMounted(false);
    });
    return () => animation.stop();
  }, [visible, slide, fade]);

  if (!isMounted) return null;
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [sheetHeight, 0] });
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      onRequestClose={onClose}
    >
      <View
        aria-hidden={!visible}
        style={[styles.place, !visible && styles.closing, { paddingTop: top, paddingBottom: keyboardHeight }]}
      >
        <Animated.View style={[styles.backdrop, { opacity: fade }]} />
        <Pressable
          role="button"
          aria-label={t('common.close')}
          aria-hidden={hasCloseButton || isForm}
          focusable={!hasCloseButton && !isForm}
          style={StyleSheet.absoluteFill}
          onPress={isForm ? () => Keyboard.dismiss() : onClose}
        />
        <Animated.View
          onLayout={({ nativeEvent }) => setSheetHeight(nativeEvent.layout.height)}
          style={[
            styles.sheet,
            top === undefined ? { height, maxHeight } : styles.filling,
            { transform: [{ translateY }, { translateY: offset }] },
          ]}
        >
          <View {...dragArea}>
            <View style={styles.handle} />
            {header}
          </View>
          {shownContent.current}
        </Animated.View>
      </View>
      <WindowShield isOpen={visible} />
    </Modal>
  );
}

const createStyles = styleFactory((colors) => ({
  place: { flex: 1, justifyContent: 'flex-end' },
  closing: { pointerEvents: 'none' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.modalBackdrop },
  sheet: {
    borderTopLeftRadius: Radius.xxl,
    borderTopRightRadius: Radius.xxl,
    backgroundColor: colors.background,
  },
  filling: { flex: 1, maxHeight: '100%' },
  handle: {
    alignSelf: 'center',
    width: moderateScale(40),
    height: 4,
    marginTop: 10,
    marginBottom: Spacing.xs,
    borderRadius: Radius.full,
    backgroundColor: colors.borderDark,
  },
}));
