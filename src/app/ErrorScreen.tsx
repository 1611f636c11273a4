/*
 * Shows a rendering or start-up error in place of the pages. At first there is a heading and one
 * button; the message, the details of a CustomError, the retry and the stack open step by step
 * through two local switches. Values of unknown shape become text in a function that catches its
 * own failures, since an error boundary doesn't catch what its own error screen throws.
 */
import { CustomError, stringify } from '@radio/toolkit';
import { useState } from 'react';
import {
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '@/theme/theme';

type ErrorScreenProps = {
  error: Error;
  /**
   * Called by the retry button. Without it the button would do nothing, so a caller that has none
   * passes noRetry.
   */
  resetError?: () => void;
  noRetry?: boolean;
};

/** Falls back to a fixed word, because the error screen itself must never fail. */
const toText = (value: unknown): string => {
  try {
    // JSON.stringify gives undefined, not a string, for undefined and for functions. So
    // toText(undefined) goes on to stringify, and to an empty text if that gives nothing either.
    return JSON.stringify(value, null, 2) ?? stringify(value) ?? '';
  } catch {
    // Reached, for example, by a bigint or an object that contains itself.
    return 'No value';
  }
};

/**
 * Other errors get no lines. The three prefixes differ, so each line can also serve as its React
 * key.
 */
const getDetails = (error: Error): string[] =>
  error instanceof CustomError
    ? [
        `Topic: ${error.topic ?? ''}`,
        `Tags: ${toText(error.tags)}`,
        `Extra: ${toText(error.extra)}`,
      ]
    : [];

const Button = ({ label, onPress }: { label: string; onPress?: () => void }) => {
  const { foreground } = useTheme().colors;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.button, { borderColor: foreground }]}
    >
      <Text style={[styles.buttonText, { color: foreground }]}>{label}</Text>
    </Pressable>
  );
};

/** Doesn't use the store, so it can also show errors of the store. */
export const ErrorScreen = ({ error, resetError, noRetry = false }: ErrorScreenProps) => {
  const [areDetailsShown, setDetailsShown] = useState(false);
  const [isStackShown, setStackShown] = useState(false);
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  // The notice takes at least half of this, 422 of 844, and centres its content there; with longer
  // details it grows and the page scrolls.
  const { height } = useWindowDimensions();
  const color = { color: colors.foreground };

  return (
    <ScrollView
      style={[styles.page, { backgroundColor: colors.appBackground }]}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
    >
      <View style={[styles.notice, { minHeight: height / 2 }]}>
        <Text accessibilityRole="header" style={[styles.heading, color]}>
          Ein Fehler ist aufgetreten.
        </Text>
        <Button
          label={areDetailsShown ? 'Weniger' : 'Mehr'}
          onPress={() => setDetailsShown(!areDetailsShown)}
        />
        {areDetailsShown ? (
          <>
            <Text style={[styles.code, styles.message, color]}>{error.message}</Text>
            {getDetails(error).map((detail) => (
              <Text key={detail} style={[styles.code, color]}>
                {detail}
              </Text>
            ))}
            {noRetry ? null : <Button label="Nochmal versuchen" onPress={resetError} />}
            {error.stack ? (
              <Button
                label={`Fehlerverlauf ${isStackShown ? 'ausblenden' : 'einblenden'}`}
                onPress={() => setStackShown(!isStackShown)}
              />
            ) : null}
          </>
        ) : null}
      </View>
      {isStackShown ? <Text style={[styles.stack, color]}>{error.stack}</Text> : null}
    </ScrollView>
  );
};

/**
 * iOS has no font family called monospace, so it gets one by name.
 */
const monospace = Platform.select({ ios: 'Courier New', default: 'monospace' });

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill },
  content: { flexGrow: 1, paddingHorizontal: 24 },
  notice: {
    paddingVertical: 24,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
  },
  heading: { fontSize: 22, fontWeight: '700', textAlign: 'center' },
  button: { borderWidth: 1, borderRadius: 8, paddingHorizontal: 20, paddingVertical: 12 },
  buttonText: { fontSize: 16, fontWeight: '600' },
  code: { alignSelf: 'stretch', fontFamily: monospace, fontWeight: '700', fontSize: 12 },
  message: { fontSize: 16 },
  stack: { fontFamily: monospace, fontSize: 10, paddingTop: 16 },
});
