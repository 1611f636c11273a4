import { useEffect, useEffectEvent } from 'react';
import { merge, Subject } from 'rxjs';
import { showRequestFailure } from '@/config/userMessages';
import { OpenLayers$, watchPlace } from '@/signals/layers';
import { RouteObservable } from '@/signals/navigation';

type SheetToComeProps = {
  hasFailed: boolean;
  isVisible?: boolean;
  closeModal: () => void;
};

/** Emits when the listener asks for a sheet that isn't there yet. */
const wanted$ = new Subject<void>();

/**
 * Calls back when the listener asks for another sheet, or opens or leaves a page or a layer, such
 * as the full player.
 */
const onceGoneOn = (callBack: () => void): (() => void) => {
  const isSamePlace = watchPlace();
  wanted$.next();
  const steps = merge(RouteObservable, OpenLayers$).subscribe(() => {
    if (!isSamePlace()) callBack();
  });
  steps.add(wanted$.subscribe(callBack));
  return () => steps.unsubscribe();
};

/**
 * Stands in for a sheet whose code is loading. If that fails, or the listener goes on, the sheet
 * counts as closed: it would open much later, above something else.
 */
export const SheetToCome = ({ hasFailed, isVisible = true, closeModal }: SheetToComeProps) => {
  const giveUp = useEffectEvent(closeModal);
  useEffect(() => {
    if (!isVisible) return;
    if (!hasFailed) return onceGoneOn(() => giveUp());
    showRequestFailure();
    giveUp();
  }, [hasFailed, isVisible]);
  return null;
};
