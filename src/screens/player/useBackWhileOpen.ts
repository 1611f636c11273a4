/*
 * Sends the back button to the player while it is open.
 */
import { useEffect, useEffectEvent } from 'react';
import { backButton } from '@/platform/backButton';
import { type ModalFocusOptions } from './modalFocusTypes';

/** Back leaves the player, not the page beneath it. */
export const useBackWhileOpen = ({ isOpen, onBack }: Omit<ModalFocusOptions, 'root'>): void => {
  // Calls the latest onBack without a new subscription when that function changes, and reports the
  // press as handled.
  const handleBack = useEffectEvent(() => {
    onBack();
    return true;
  });
  useEffect(() => {
    if (!isOpen) return;
    const subscription = backButton.subscribe(() => handleBack());
    return () => subscription.remove();
  }, [isOpen]);
};
