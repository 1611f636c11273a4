import { getErrorMessageFromEbbo } from '@/config/userMessages';
import { useHasInetConnection } from '@/signals/connectivity';

/** Why something couldn't be loaded or sent, in the station's words. */
export const useFailureTexts = () =>
  getErrorMessageFromEbbo(useHasInetConnection() ? 'default' : 'noInetConnection');
