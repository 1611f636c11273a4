/*
 * Shows alerts, yes/no questions and text prompts on phones. Alerts go to the system's own dialog
 * once the app is active, and are registered as an open window until they are answered or
 * dismissed. Prompts instead join a queue in this module, whose first entry the mounted host draws
 * in a modal; answering it removes the entry, resolves the caller's promise and brings up the
 * next. Without a mounted host, a prompt's promise stays pending.
 */
import { useState, useSyncExternalStore } from 'react';
import { Alert, Modal, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { appState } from '../appState';
import { Emitter } from '../shared/emitter';
import { openWindow } from '../shared/systemWindows';
import { createConfirm } from './confirm';
import type { DialogHostProps, Dialogs, PromptOptions } from './types';

/** Android drops a dialog that comes while the app is in the background, and reports nothing. */
const whenActive = (show: () => void): void => {
  if (appState.getCurrent() === 'active') {
    show();
    return;
  }
  const subscription = appState.subscribe((state) => {
    if (state !== 'active') return;
    // Removed before showing, so that later returns to the app don't show the same dialog again.
    subscription.remove();
    show();
  });
};

const alert: Dialogs['alert'] = (title, message, buttons = [{ text: 'OK' }], options = {}) =>
  whenActive(() => {
    // Opened only when the alert is really shown, so one that still waits doesn't count as
    // covering the app.
    const close = openWindow();
    // Wraps every button, even one without a handler, because each way out has to close the window
    // entry. It closes first, so the answer runs when this window is no longer counted.
    const closeAnd = (answer?: () => void) => (): void => {
      close();
      answer?.();
    };
    Alert.alert(
      title,
      message,
      buttons.map((button) => ({ ...button, onPress: closeAnd(button.onPress) })),
      { cancelable: options.cancelable ?? false, onDismiss: closeAnd(options.onDismiss) },
    );
  });

interface OpenPrompt {
  options: PromptOptions;
  answer: (text: string | null) => void;
}

const changes = new Emitter<{ change: undefined }>();
let waiting: readonly OpenPrompt[] = [];

const setWaiting = (next: readonly OpenPrompt[]): void => {
  waiting = next;
  changes.emit('change', undefined);
};

const prompt: Dialogs['prompt'] = (options) =>
  new Promise((resolve) => {
    const entry: OpenPrompt = {
      options,
      answer: (text) => {
        // Compares by identity, so two prompts with equal options stay separate. The entry leaves
        // the queue before the promise resolves.
        setWaiting(waiting.filter((other) => other !== entry));
        resolve(text);
      },
    };
    setWaiting([...waiting, entry]);
  });

export const dialogs: Dialogs = { alert, confirm: createConfirm(alert), prompt };

const subscribe = (listener: () => void): (() => void) => {
  const subscription = changes.on('change', listener);
  return () => subscription.remove();
};

/**
 * Confirming an empty field answers with an empty text; null is kept for cancelling, which
 * includes Android's back button.
 */
const Prompt = ({ options, answer }: OpenPrompt) => {
  const [text, setText] = useState('');
  return (
    <Modal transparent animationType="fade" onRequestClose={() => answer(null)}>
      <View style={styles.backdrop}>
        <View style={styles.card} accessibilityViewIsModal>
          <Text style={styles.title}>{options.title}</Text>
          {options.message ? <Text style={styles.message}>{options.message}</Text> : null}
          <TextInput
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            accessibilityLabel={options.message ?? options.title}
            onChangeText={setText}
            onSubmitEditing={() => answer(text)}
            placeholder={options.placeholder}
            secureTextEntry={options.masked}
            style={styles.input}
            value={text}
          />
          <View style={styles.buttons}>
            <Pressable role="button" style={styles.button} onPress={() => answer(null)}>
              <Text style={styles.label}>{options.cancelText ?? 'Abbrechen'}</Text>
            </Pressable>
            <Pressable role="button" style={styles.button} onPress={() => answer(text)}>
              <Text style={[styles.label, styles.strong]}>{options.okText ?? 'OK'}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
};

/** Shows the text prompts on both systems, because Android has none. Must be mounted once. */
export const DialogHost = (_props: DialogHostProps) => {
  // The first entry keeps its identity while others are appended, so React sees an unchanged
  // snapshot and leaves the open prompt alone. With A shown and B added, this stays A until A is
  // answered.
  const open = useSyncExternalStore(subscribe, () => waiting[0]);
  return open ? <Prompt {...open} /> : null;
};

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(8, 10, 16, 0.54)',
  },
  card: { width: 320, paddingTop: 24, borderRadius: 20, backgroundColor: '#ffffff' },
  title: { marginHorizontal: 24, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  message: { marginHorizontal: 24, marginTop: 8, color: '#5b6270', textAlign: 'center' },
  input: {
    margin: 24,
    paddingHorizontal: 14,
    paddingVertical: 11,
    borderWidth: 1,
    borderColor: '#c9cdd6',
    borderRadius: 12,
    color: '#16181d',
  },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 50, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16, color: '#0a5ad6' },
  strong: { fontWeight: '600' },
});
