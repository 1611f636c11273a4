/*
 * Asks for the developer password before the feature flags are shown. The typed text stays in the
 * component, and a right password changes the store, from which the parent screen learns that it
 * may show the flags. The field's blur, the keyboard's submit key and the button lead to the same
 * check, so it has to bear being run twice.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, TextInput, View } from 'react-native';
import { Button } from '@/components/controls/Button';
import { Background } from '@/components/layout/Background';
import {
  authorizeFeatureToggle,
  isFeatureToggleAuthorized,
} from '@/store/slices/featureConfigurationLocalSlice';
import { store } from '@/store/store';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { isDeveloperPassword } from './password';

/** One tap can call this twice, because the field loses the focus too: it may only unlock. */
const unlock = (text: string): void => {
  // The action toggles, and the flags' screen dispatches the same one to lock itself. Without the
  // first condition, a blur followed by the press would unlock and lock again at once. The state
  // is read straight from the store because a value from the last render could still say "locked"
  // at the second call.
  if (!isFeatureToggleAuthorized(store.getState()) && isDeveloperPassword(text)) {
    store.dispatch(authorizeFeatureToggle());
  }
};

export const FeatureFlagsLock = () => {
  const [text, setText] = useState('');
  const { colors } = useTheme();
  const styles = useThemedStyles(createStyles);
  // A wrong password changes nothing and shows no message; the text stays in the field and can be
  // corrected.
  const validate = (): void => unlock(text);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <Background />
      <View style={styles.column}>
        <TextInput
          secureTextEntry
          accessibilityLabel="Passwort"
          autoCapitalize="none"
          autoCorrect={false}
          keyboardAppearance={colors.keyboardColor}
          onBlur={validate}
          onChangeText={setText}
          onSubmitEditing={validate}
          placeholder="Passwort"
          placeholderTextColor={colors.placeholderColor}
          style={styles.input}
          value={text}
        />
        <Button active isBold onPress={validate}>
          Validieren
        </Button>
      </View>
    </KeyboardAvoidingView>
  );
};

/**
 * The column fills a narrow screen but stops at 360 and is centred on wider ones.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  return {
    default: {
      screen: { flex: 1, justifyContent: 'center' },
      column: {
        width: '100%',
        maxWidth: 360,
        alignSelf: 'center',
        gap: padding.main,
        padding: padding.main,
      },
      input: {
        minHeight: 44,
        paddingVertical: padding.stream,
        paddingHorizontal: padding.medium,
        borderWidth: 1,
        borderColor: colors.grey,
        borderRadius: border.actionCard,
        color: colors.text,
        fontFamily: fonts.families.plain,
        fontSize: calcFS(fonts.sizes.baseplus),
      },
    },
  };
});
