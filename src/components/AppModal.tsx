import { useLayoutEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { beginInteraction } from '@/platform/interactions';
import { useGiveWay } from './useGiveWay';
import { useIsInSight } from './useIsInSight';
import { WindowShield } from './WindowShield';

/** The toolkit's fades and slides take this long at most. */
const ANIMATION_MS = 250;

const announceAnimation = () => {
  setTimeout(beginInteraction(), ANIMATION_MS);
};

type Props = ModalProps & { visible: boolean; onRequestClose: () => void };

/**
 * The toolkit's modal, over the whole screen with its system bars. It announces its coming and going, so that what has
 * to wait for it does: a picture tapped in a drawer opens when the drawer has gone.
 * It comes and goes with its screen: it would lie over the one to which a notification leads as well.
 */
export function AppModal(props: Props) {
  useGiveWay(props.visible, props.onRequestClose);
  const isInSight = useIsInSight();
  const visible = props.visible && isInSight;
  const isAnimated = visible && props.animationType !== 'none';
  useLayoutEffect(() => {
    if (!isAnimated) return;
    announceAnimation();
    return announceAnimation;
  }, [isAnimated]);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent {...props} visible={visible}>
      {props.children}
      <WindowShield isOpen={visible} />
    </Modal>
  );
}
