/*
 * Shows the question held in the alert store as a sheet with two buttons. Other code opens it
 * through the store; a press runs the matching handler and then hides the sheet, which sets the
 * store back to not visible. That flag also guards against a second answer.
 */
import { View } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { getA11yHiddenProps } from '@/components/a11y/utils';
import { NewActionSheet } from './ActionSheet';
import { CustomText } from '@/components/text/CustomText';
import { useAlertStore } from '@/signals/alertSheet';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/** The app's yes/no question. Closing the sheet without an answer calls neither handler. */
export const AlertActionSheet = () => {
  const styles = useThemedStyles(alertStyles);
  const { visible, title, text, trueLabel, falseLabel, handleTrue, handleFalse, hide } =
    useAlertStore();

  // Builds the press handler of either button. It reads the flag from the store at the moment of
  // the press, because the value from the last render may still be true at a second quick press.
  const answer = (handle?: () => void) => () => {
    // While the sheet closes, a second press must not answer again.
    if (!useAlertStore.getState().visible) return;
    // Runs before hide, while the question is still open, and isn't awaited. The test of this
    // component relies on that order.
    handle?.();
    hide();
  };

  const isScreenReaderOn = useScreenReader();
  // Title "Löschen" and text "Wirklich?" give "Löschen – Wirklich?"; if one is empty, the dash
  // goes too.
  const question = [title, text].filter(Boolean).join(' – ');

  return (
    <NewActionSheet
      isVisible={visible}
      closeModal={hide}
      headerA11y={question}
      question={question}
      closeButtonHidden
      actionGroups={{
        actions: [
          {
            id: 'alert-action-sheet-true',
            label: trueLabel || 'Ja',
            type: 'secondary',
            handle: answer(handleTrue),
            buttonStyle: styles.trueButton,
          },
          {
            id: 'alert-action-sheet-false',
            label: falseLabel || 'Nein',
            type: 'primary',
            handle: answer(handleFalse),
            buttonStyle: styles.button,
          },
        ],
      }}
    >
      <View {...getA11yHiddenProps(isScreenReaderOn)} style={styles.content}>
        <CustomText type="bold" style={styles.title}>
          {title}
        </CustomText>
        <CustomText style={styles.text}>{text}</CustomText>
      </View>
    </NewActionSheet>
  );
};

const alertStyles = createStationStyle(({ theme, calcFS }) => {
  const { main } = theme.padding;
  const color = theme.colors.foreground;
  return {
    default: {
      content: { gap: main, paddingTop: theme.padding.small, paddingBottom: theme.padding.xlarge },
      title: { color, fontSize: calcFS(theme.fonts.sizes.large) },
      text: { color, fontSize: calcFS(theme.fonts.sizes.baseplus) },
      button: { justifyContent: 'center' },
      trueButton: { justifyContent: 'center', marginBottom: 5 },
    },
  };
});
