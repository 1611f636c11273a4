import { BehaviorSubject } from 'rxjs';
import { useObservable } from './useObservable';

/** A yes/no question to the listener. */
export type AlertRequest = {
  title?: string;
  text: string;
  onTrue?: () => void;
  onFalse?: () => void;
  trueLabel?: string;
  falseLabel?: string;
};

type AlertFields = {
  visible: boolean;
  title?: string;
  text?: string;
  trueLabel?: string;
  falseLabel?: string;
  handleTrue?: () => void;
  handleFalse?: () => void;
};

type AlertState = AlertFields & {
  show: (request: AlertRequest) => void;
  hide: () => void;
};

/** Sets every field, so that nothing from an earlier question is shown again. */
const show = ({ title, text, onTrue, onFalse, trueLabel, falseLabel }: AlertRequest): void =>
  state$.next({
    visible: true,
    title,
    text,
    trueLabel,
    falseLabel,
    handleTrue: onTrue,
    handleFalse: onFalse,
    show,
    hide,
  });

/** Keeps the content in place while the sheet slides away. */
const hide = (): void => state$.next({ ...state$.value, visible: false });

const state$ = new BehaviorSubject<AlertState>({ visible: false, show, hide });

const getState = (): AlertState => state$.value;

const useAlertState = (): AlertState => useObservable(state$);

/** A hook for components; other code calls `useAlertStore.getState().show(…)`. */
export const useAlertStore = Object.assign(useAlertState, { getState });
