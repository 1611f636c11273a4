import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BehaviorSubject, Subject } from 'rxjs';
import { backButton } from '@/platform/backButton';
import { watchPage } from './navigation';
import { useObservableEffect } from './useObservable';

/** How many of the app's own layers are open: sheets, the introduction, the player, a video. */
export const OpenLayers$ = new BehaviorSubject(0);

/** For what opens by itself after loading: it would lie below a layer that has opened meanwhile. */
export const isLayerOpen = (): boolean => OpenLayers$.value > 0;

/**
 * Like `watchPage`, but a layer that has opened or closed since counts as well: what opens after
 * loading would lie above it or, on phones, behind it.
 */
export const watchPlace = (): (() => boolean) => {
  const isSamePage = watchPage();
  const layers = OpenLayers$.value;
  return () => isSamePage() && OpenLayers$.value === layers;
};

/** True once the code of the video player is there, which loads after the first page. */
export const VideoPlayerIsReady$ = new BehaviorSubject(false);

/**
 * For sheets and other layers above the page: while one is open, the back button of the phone or
 * browser and the Escape key close only the newest layer.
 */
export const useLayer = (isOpen: boolean, close: () => void): void => {
  const handleBack = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    const layer = backButton.cover(() => handleBack());
    OpenLayers$.next(OpenLayers$.value + 1);
    return () => {
      OpenLayers$.next(OpenLayers$.value - 1);
      layer.remove();
    };
  }, [isOpen]);
};

/** Like `useLayer`, for what covers only its own page: another page may open above both. */
export const usePageLayer = (isOpen: boolean, close: () => void): void =>
  useLayer(useIsFocused() && isOpen, close);

/** Emits when a notification or a link opens a page, so that layers above the page close. */
export const PageWantedObservable = new Subject<void>();

/** Like `useLayer`, but the layer also closes when a notification or a link opens a page. */
export const usePassingLayer = (isOpen: boolean, close: () => void): void => {
  useLayer(isOpen, close);
  useObservableEffect(PageWantedObservable, () => {
    if (isOpen) close();
  });
};
