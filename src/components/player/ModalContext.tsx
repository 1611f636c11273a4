import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from '@/platform/motion';
import { type SharedValue } from '@/platform/motion/types';

type ModalContextValue = {
  /** 0: the full player is open; the window's height or more: closed. */
  modalValueRef: SharedValue<number>;
  offset: number;
};

export const ModalContext = createContext<ModalContextValue | null>(null);

/** Provides the value that all parts of the player's animation follow. */
export const ModalContextProvider = ({ children }: { children: ReactNode }) => {
  const modalValueRef = useSharedValue(useWindowDimensions().height);
  const value = useMemo(() => ({ modalValueRef, offset: 85 }), [modalValueRef]);
  return <ModalContext value={value}>{children}</ModalContext>;
};

export const useModalContext = (): ModalContextValue => {
  const value = useContext(ModalContext);
  if (!value) throw new Error('The player’s surfaces belong inside ModalContextProvider');
  return value;
};
