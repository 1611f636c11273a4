import { useRef, useState } from 'react';

/**
 * A sheet whose choice is carried out once it has left the page: what follows, be it another sheet
 * or the focus of a field, would not get through before. Leaving without a choice does nothing.
 */
export const useSheet = () => {
  const [isVisible, setVisible] = useState(false);
  const choice = useRef<() => void>(undefined);
  const hide = (): void => setVisible(false);
  return {
    isVisible,
    hide,
    show: (): void => {
      choice.current = undefined;
      setVisible(true);
    },
    choose: (act: () => void): void => {
      choice.current = act;
      hide();
    },
    handleHidden: (): void => {
      const act = choice.current;
      choice.current = undefined;
      act?.();
    },
  };
};
