/*
 * Reduces a permission answer to one state. Limited access is tested first, because such an answer
 * can be granted as well and would otherwise pass as full access.
 */
import type { PermissionResponse } from 'expo';
import type { PermissionState } from './types';

type Answer = Pick<PermissionResponse, 'granted' | 'canAskAgain' | 'status'> & {
  accessPrivileges?: 'all' | 'limited' | 'none';
};

export const fromExpo = (answer: Answer): PermissionState => {
  if (answer.accessPrivileges === 'limited') return 'limited';
  if (answer.granted) return 'granted';
  // An undecided permission is `denied` whatever `canAskAgain` says. Only a decided refusal that
  // can't be asked again is `blocked`.
  return answer.status === 'undetermined' || answer.canAskAgain ? 'denied' : 'blocked';
};
