/*
 * Shows a question's answers as a wrapping row of buttons. Pressing one turns its text into a chat
 * message through `createReplyMessages` and sends it with the context's `onSend`; an answer marked
 * `shouldCancel` also ends the form dialog.
 */
import { type ReplyOption } from '@radio/messenger';
import { View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomText } from '@/components/text/CustomText';
import { getMessengerScreenTexts } from '@/config/getters';
import { useAppDispatch } from '@/store/hooks';
import { resetQuasslFormContext } from '@/store/slices/tempSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useChat } from './ChatContext';
import { createReplyMessages } from './tempMessages';

type OptionButtonProps = { children: string; onPress: () => void };

const OptionButton = ({ children, onPress }: OptionButtonProps) => {
  const styles = useThemedStyles(createStyles);
  return (
    <CustomTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.button}>
      <CustomText style={styles.label}>{children}</CustomText>
    </CustomTouchableOpacity>
  );
};

/** The answers that a question offers. */
export const MessageReplyOptions = ({ replyOptions = [] }: { replyOptions?: ReplyOption[] }) => {
  const dispatch = useAppDispatch();
  const { onSend } = useChat();
  const styles = useThemedStyles(createStyles);
  // Undefined options have become an empty array by now. The return comes after the hooks, because
  // React needs them to run in the same order at every render.
  if (replyOptions.length === 0) return null;

  // An option with the text "Stop" and `shouldCancel` set yields two entries, "Stop" and then the
  // configured abort text, passed on in a single `onSend` call. Without the flag there is just the
  // one entry.
  const choose = ({ text, shouldCancel }: ReplyOption): void => {
    const ending = shouldCancel ? [{ text: getMessengerScreenTexts().dialogAbortedByUser }] : [];
    onSend(createReplyMessages([{ text }, ...ending]));
    // Runs right after `onSend` returns, without waiting for the message to be delivered, as the
    // context's `onSend` returns no promise.
    if (shouldCancel) dispatch(resetQuasslFormContext());
  };
  return (
    <View style={styles.row}>
      {replyOptions.map((option, index) => (
        <OptionButton key={index} onPress={() => choose(option)}>
          {option.text}
        </OptionButton>
      ))}
    </View>
  );
};

/**
 * The left margin is wider than the right one, 6.5 against 3 times `padding.main`, which indents
 * the answers.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.base);
  return {
    default: {
      row: {
        flexDirection: 'row',
        flexWrap: 'wrap',
        gap: padding.medium,
        marginTop: padding.main,
        marginLeft: 6.5 * padding.main,
        marginRight: 3 * padding.main,
        marginBottom: 1.5 * padding.main,
      },
      button: {
        // Longer answers wrap.
        maxWidth: '100%',
        paddingVertical: padding.small,
        paddingHorizontal: padding.main,
        borderWidth: 1,
        borderColor: colors.foreground,
        // With one line the ends are round; with several lines the corners leave room for the text.
        borderRadius: fontSize + padding.small,
      },
      label: { color: colors.foreground, fontSize },
    },
    vivanto: { button: { borderRadius: 0 } },
  };
});
