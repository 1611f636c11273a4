/*
 * Asks for the state of each permission once, on mounting, and fills in the answers as they
 * arrive. Notifications come from `push`, the others from `permissions`. Each answer sets state on
 * its own, so a slow check doesn't hold back the rest.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { permissions } from '@/platform/permissions';
import { push } from '@/platform/push';
import { type Fact, FactList } from './FactList';

const describe = (error: unknown): string =>
  error instanceof Error ? error.message : String(error);

/** "android.permission.CAMERA" is known as "CAMERA". */
const getLabel = (name: string): string => name.slice(name.lastIndexOf('.') + 1);

/** The app's permissions at the time when the list was opened. */
export const PermissionList = () => {
  const [notifications, setNotifications] = useState('unavailable');
  // Keyed by the full name, not by the shortened label.
  const [states, setStates] = useState<Partial<Record<string, string>>>({});

  useEffect(() => {
    voidPromise(push.getPermission().then(setNotifications));
    for (const name of permissions.names) {
      // The checks end in any order. Merging into `last` keeps the answers that came before; the
      // `states` of the first render would lose them.
      const show = (state: string): void => setStates((last) => ({ ...last, [name]: state }));
      // `catch` stands before `then`, so a failed check shows its error message in place of a
      // state.
      voidPromise(permissions.check(name).catch(describe).then(show));
    }
  }, []);

  const facts = permissions.names.map((name): Fact => [
    getLabel(name),
    states[name] ?? 'not checked',
  ]);
  return <FactList facts={[['NOTIFICATIONS', notifications], ...facts]} />;
};
