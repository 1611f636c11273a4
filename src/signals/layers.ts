import { useEffect, useEffectEvent } from 'react';
import { Subject } from 'rxjs';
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

/** A notification or a link opens a page: what covers the present one has to close. */
export const PageWantedObservable = new Subject<void>();

/** Like `useLayer`, for layers that close by themselves when such a page is asked for. */
export const usePassingLayer = (isOpen: boolean, close: () => void): void => {
  useLayer(isOpen, close);
  const giveWay = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    const subscription = PageWantedObservable.subscribe(() => giveWay());
    return () => subscription.unsubscribe();
  }, [isOpen]);
};
