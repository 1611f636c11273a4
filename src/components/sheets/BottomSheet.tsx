import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  type GestureResponderHandlers,
  Modal,
  type ModalProps,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { useSingleTap } from '@/components/controls/secondTap';
import { useIsPageLeft } from '@/components/layout/coveredPage';
import { SnackBar } from '@/components/notices/SnackBar';
import { SheetView } from './sheetDriver';
import { useSheetMotion } from './sheetMotion';
import { usePassingLayer } from '@/signals/layers';

const isBrowser = Platform.OS === 'web';

/** Longer than an iPhone's windows take to leave. */
const TRY_AGAIN_MS = 700;

/**
 * An iPhone ignores a sheet while anything else lies above its page, even if that is just closing.
 * So the sheet opens anew until the phone shows it, which the returned function tells.
 */
const useAttempts = (isOpen: boolean, tryAgain: () => void): (() => void) => {
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const handleIgnored = useEffectEvent(tryAgain);
  useLayoutEffect(() => {
    if (!isOpen || Platform.OS !== 'ios') return undefined;
    timer.current = setInterval(() => handleIgnored(), TRY_AGAIN_MS);
    return () => clearInterval(timer.current);
  }, [isOpen]);
  return () => clearInterval(timer.current);
};

/** Further options of the modal layer; the sheet's own settings win over them. */
export type SheetModalProps = Partial<ModalProps> & {
  /** Runs when the sheet has finished hiding; only then may another sheet or dialog open. */
  onModalHide?: () => void;
};

type BottomSheetProps = {
  isVisible: boolean;
  /** The listener closes the sheet: by a swipe down, a press beside it, Escape or "back". */
  onClose: () => void;
  /** What a screen reader calls the sheet. */
  label?: string;
  /** Runs when the sheet is fully open. */
  onShown?: () => void;
  modalProps?: SheetModalProps;
  /** False while the content scrolls: then only the handle follows the finger. */
  isContentDraggable: boolean;
  /** Shown at the top of the sheet, which can always be dragged by it. */
  handle: ReactNode;
  children: ReactNode;
};

/** The modal layer of all sheets: dims the page, slides in from below and follows the finger. */
export const BottomSheet = (props: BottomSheetProps) => {
  const [attempt, setAttempt] = useState(0);
  return <Sheet key={attempt} {...props} onIgnored={() => setAttempt(attempt + 1)} />;
};

const Sheet = ({ onIgnored, ...props }: BottomSheetProps & { onIgnored: () => void }) => {
  const { isVisible, onClose, label, onShown, modalProps, isContentDraggable, handle, children } =
    props;
  const { onModalHide, ...modalOptions } = modalProps ?? {};
  // On iPhones an invisible sheet of a frozen page would take every touch.
  const isPageLeft = useIsPageLeft();
  const { isMounted, backdropProps, sheetProps, panHandlers, handleLayout } = useSheetMotion({
    isVisible,
    isPageLeft,
    onClose,
    onShown,
    onHidden: onModalHide,
  });

  // A sheet that is wanted again while it closes is still there, and isn't shown a second time.
  const handlePresented = useAttempts(isMounted && !isPageLeft, () => {
    if (isVisible) onIgnored();
  });

  const handlePressBeside = useSingleTap(onClose);

  usePassingLayer(isVisible, onClose);

  if (!isMounted || isPageLeft) return null;

  const noHandlers: GestureResponderHandlers = {};

  return (
    <Modal
      {...modalOptions}
      accessibilityLabel={label}
      visible
      onShow={handlePresented}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      // On Android only the modal layer receives the back button.
      onRequestClose={isBrowser ? undefined : onClose}
    >
      <SheetView
        {...backdropProps}
        {...setNotAccessible()}
        // Not a button, because the keyboard's focus should stay in the sheet.
        onStartShouldSetResponder={() => true}
        onResponderRelease={handlePressBeside}
        style={[StyleSheet.absoluteFill, styles.backdrop, backdropProps.style]}
        testID="sheet-backdrop"
      />
      <View style={[StyleSheet.absoluteFill, styles.place]} pointerEvents="box-none">
        <SheetView
          {...sheetProps}
          {...(isContentDraggable ? panHandlers : noHandlers)}
          onLayout={handleLayout}
          onAccessibilityEscape={onClose}
          // A second tap must not choose again while the sheet closes.
          pointerEvents={isVisible ? 'box-none' : 'none'}
          style={[styles.sheet, sheetProps.style]}
        >
          <View
            {...(isContentDraggable ? noHandlers : panHandlers)}
            style={styles.handle}
            testID="sheet-handle"
          >
            {handle}
          </View>
          {children}
        </SheetView>
      </View>
      {/* The page's own snackbar lies beneath the sheet, where nobody could read it. */}
      {isVisible ? <SnackBar duration={2000} /> : null}
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#000000BB' },
  place: { justifyContent: 'flex-end' },
  sheet: { width: '100%' },
  handle: {
    alignSelf: 'center',
    // A browser would scroll the page with the finger that drags the sheet.
    ...Platform.select({
      web: { cursor: 'grab', touchAction: 'none', userSelect: 'none' } as object,
    }),
  },
});
