import { useEffect, useEffectEvent } from 'react';
import { Subject } from 'rxjs';
import { backButton } from '@/platform/backButton';
import { useObservableEffect } from './useObservable';

/**
 * For sheets and other layers above the page: while one is open, the back button of the phone or
 * browser and the Escape key close only the newest layer.
 */
export const useLayer = (isOpen: boolean, close: () => void): void => {
  const handleBack = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    const layer = backButton.cover(() => handleBack());
    return () => layer.remove();
  }, [isOpen]);
};

/** Emits when a notification or a link opens a page, so that layers above the page close. */
export const PageWantedObservable = new Subject<void>();

/** Like `useLayer`, but the layer also closes when a notification or a link opens a page. */
export const usePassingLayer = (isOpen: boolean, close: () => void): void => {
  useLayer(isOpen, close);
  useObservableEffect(PageWantedObservable, () => {
    if (isOpen) close();
  });
};
