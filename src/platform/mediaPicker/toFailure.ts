import type { PickerResponse } from './types';

/**
 * Listeners see the message. The systems would tell them in technical English that, for example, the
 * storage is full.
 */
export const toFailure = (errorCode: string): PickerResponse => ({
  didCancel: false,
  assets: [],
  errorCode,
  errorMessage: 'Die Datei konnte nicht geladen werden.',
});
