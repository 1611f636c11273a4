import { useRef, useState } from 'react';

/**
 * Runs the listener's choice only after the sheet has closed; before that, another sheet or a
 * field's focus would be ignored. Closing the sheet without a choice does nothing.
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
