import { type ReactNode } from 'react';
import { Modal } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { usePassingLayer } from '@/signals/layers';

type FullScreenModalProps = {
  animation: 'fade' | 'slide';
  isOpen: boolean;
  onClose: () => void;
  children: ReactNode;
};

/** Covers the whole screen, with the system's bars, in every orientation. */
export const FullScreenModal = (props: FullScreenModalProps) => {
  const { animation, isOpen, onClose, children } = props;
  const isMotionAllowed = useAnimations();
  usePassingLayer(isOpen, onClose);
  return (
    <Modal
      animationType={isMotionAllowed ? animation : 'none'}
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      transparent
      visible={isOpen}
    >
      {children}
    </Modal>
  );
};
