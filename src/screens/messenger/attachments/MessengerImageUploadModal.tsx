/*
 * Lays a black backdrop and, above it, a layer for the children into a FullScreenModal. The upper
 * layer is "box-none", so a press that hits none of its children falls through to the backdrop,
 * which calls closeModal.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { useSingleTap } from '@/components/controls/secondTap';
import { FullScreenModal } from '../FullScreenModal';

/**
 * closeModal only asks for closing: the modal stays open until the owner sets isVisible to false.
 */
type ModalProps = { children: ReactNode; closeModal: () => void; isVisible: boolean };

/** Covers the whole screen in black; a press beside its content closes it. */
export const MessengerImageUploadModal = ({ children, closeModal, isVisible }: ModalProps) => (
  <FullScreenModal animation="slide" isOpen={isVisible} onClose={closeModal}>
    <View
      {...setNotAccessible()}
      onStartShouldSetResponder={() => true}
      onResponderRelease={useSingleTap(closeModal)}
      style={[StyleSheet.absoluteFill, styles.backdrop]}
    />
    <View onAccessibilityEscape={closeModal} pointerEvents="box-none" style={styles.content}>
      {children}
    </View>
  </FullScreenModal>
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'black' },
  content: { flex: 1 },
});
