import { type ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { setNotAccessible } from '@/components/a11y/utils';
import { usePassingLayer } from '@/signals/layers';

type ModalProps = { children: ReactNode; closeModal: () => void; isVisible: boolean };

/** Covers the whole screen in black; a press beside its content closes it. */
export const MessengerImageUploadModal = ({ children, closeModal, isVisible }: ModalProps) => {
  const isMotionAllowed = useAnimations();
  usePassingLayer(isVisible, closeModal);
  return (
    <Modal
      animationType={isMotionAllowed ? 'slide' : 'none'}
      navigationBarTranslucent
      onRequestClose={closeModal}
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      transparent
      visible={isVisible}
    >
      <View
        {...setNotAccessible()}
        onStartShouldSetResponder={() => true}
        onResponderRelease={closeModal}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View onAccessibilityEscape={closeModal} pointerEvents="box-none" style={styles.content}>
        {children}
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'black' },
  content: { flex: 1 },
});
