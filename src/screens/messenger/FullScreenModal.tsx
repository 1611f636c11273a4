import { type ReactNode } from 'react';
import { Modal, Platform } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { noteOpening } from '@/components/controls/secondTap';
import { useIsPageLeft } from '@/components/layout/coveredPage';
import { SnackBar } from '@/components/notices/SnackBar';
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
  const isPageLeft = useIsPageLeft();
  usePassingLayer(isOpen, onClose);
  // On iPhones an invisible window of a frozen page would take every touch.
  if (isPageLeft) return null;
  return (
    <Modal
      animationType={isMotionAllowed ? animation : 'none'}
      navigationBarTranslucent
      // A finger that taps right now still means a button of the layer, not the page below.
      onDismiss={() => noteOpening()}
      // A browser would also close it by an Escape key that is meant for a dialog above it.
      onRequestClose={Platform.OS === 'web' ? undefined : onClose}
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      transparent
      visible={isOpen}
    >
      {children}
      {/* The page's own snackbar lies beneath, where nobody could read it. */}
      {isOpen ? <SnackBar duration={2000} /> : null}
    </Modal>
  );
};
