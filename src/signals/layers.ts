import { useEffect, useEffectEvent } from 'react';
import { backButton } from '@/platform/backButton';

/**
 * For whatever covers the page: while it is open, the phone's back button, the browser's and Escape
 * close the newest layer and nothing else.
 */
export const useLayer = (isOpen: boolean, close: () => void): void => {
  const handleBack = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    const layer = backButton.cover(() => handleBack());
    return () => layer.remove();
  }, [isOpen]);
};
