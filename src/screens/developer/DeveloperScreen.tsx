/*
 * Collects the tools for trying out the app by hand: a deliberate crash, a sample of each listed
 * snackbar, the switches for configuration and theme, a badge for a subscription and the purge of
 * the stored state. Most of the work is done by imported functions and components; the only state
 * held here is the flag for the crash.
 */
import { CustomError } from '@radio/toolkit';
import { useState } from 'react';
import { Button } from '@/components/controls/Button';
import { dialogs } from '@/platform/dialogs';
import { HorizontalListSeparator } from '@/rows/HorizontalListSeparator';
import { showSnackbar, type SnackbarIntent } from '@/signals/snackbar';
import { resetState } from '@/store/store';
import { badgeRandomSubscription } from './badgeSubscription';
import { DeveloperPage, Section } from './DeveloperPage';
import { EbboSwitch } from './EbboSwitch';
import { ThemeSwitcher } from './ThemeSwitcher';

/**
 * The order here is the order of the buttons. An entry such as 'info' gives the label INFO and the
 * text "info message".
 */
const intents: readonly SnackbarIntent[] = ['success', 'info', 'warning', 'error'];

/**
 * The purge hangs on the OK button alone, so Cancel leaves the stored state as it is.
 */
const askAndPurge = (): void =>
  dialogs.alert('Purge Stored State', 'Are you sure you want to purge the stored state?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'OK', onPress: resetState },
  ]);

/** For testers and developers, inside the released app. */
export const DeveloperScreen = () => {
  const [hasError, setHasError] = useState(false);
  // Thrown while rendering, because React's error boundaries don't catch what an event handler
  // throws. The button therefore just sets the flag, and the render that follows fails.
  if (hasError) throw new CustomError('Artificial Error', { topic: 'DeveloperScreen:hasError' });
  return (
    <DeveloperPage>
      <Section title="Crash">
        <Button onPress={() => setHasError(true)}>Trigger Crash</Button>
      </Section>
      <EbboSwitch />
      <HorizontalListSeparator />
      <Section title="Snackbars">
        {intents.map((intent) => (
          <Button
            key={intent}
            onPress={() => showSnackbar(`${intent} message`, { intent, duration: 500 })}
          >
            {intent.toUpperCase()}
          </Button>
        ))}
      </Section>
      <HorizontalListSeparator />
      <ThemeSwitcher />
      <HorizontalListSeparator />
      <Section title="Subscribtion Updates">
        <Button onPress={badgeRandomSubscription}>Add Badge to random subscription</Button>
      </Section>
      <Section>
        <Button onPress={askAndPurge}>Purge Stored State</Button>
      </Section>
    </DeveloperPage>
  );
};
