/*
 * Asks for the developer password and, if it is right, stores which configuration document the
 * next start takes, waits a second and restarts the app. A cancelled prompt ends quietly, and a
 * wrong password only brings up a notice. The promise of `changeEbbo` doesn't cover the restart:
 * it resolves once the switch is under way.
 */
import { voidPromise } from '@radio/toolkit';
import { type EbboEnv } from '@/config/buildConstants';
import { S_EBBO_SKIP_UPDATE, S_EBBO_URL, storage } from '@/config/developerSwitches';
import { getGHPagesEbboConfigPath } from '@/config/documentAddress';
import { resetEbboUrlStorage } from '@/config/loader';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';
import { showSnackbar } from '@/signals/snackbar';
import { isDeveloperPassword } from './password';

/** A test configuration, or the build's own. */
export type EbboChoice = EbboEnv | 'default';

const RESTART_MS = 1000;

/**
 * The choice has to be in storage before the restart, because nothing held in memory outlives it.
 */
const switchEbboAndRestart = async (choice: EbboChoice): Promise<void> => {
  if (choice === 'default') {
    resetEbboUrlStorage();
  } else {
    storage.set(S_EBBO_URL, getGHPagesEbboConfigPath(choice));
    // Belongs to the address above: both are set here, and the reset in the other branch takes
    // both back.
    storage.set(S_EBBO_SKIP_UPDATE, true);
  }
  await new Promise((resolve) => setTimeout(resolve, RESTART_MS));
  await restartApp();
};

/** Another configuration can switch to other services, so it needs the password. */
export const changeEbbo = async (choice: EbboChoice): Promise<void> => {
  const password = await dialogs.prompt({
    title: 'Passwort erforderlich',
    message: 'Zum Wechseln der Ebbo Konfiguration wird ein Passwort benötigt.',
    placeholder: 'Passwort',
    masked: true,
    okText: 'OK',
    cancelText: 'Abbrechen',
  });
  // Only null means cancelled. An empty string is an answer like any other, and
  // `isDeveloperPassword` refuses it.
  if (password === null) return;
  if (isDeveloperPassword(password)) voidPromise(switchEbboAndRestart(choice));
  else showSnackbar('Falsches Passwort', { intent: 'info', duration: 2000 });
};
