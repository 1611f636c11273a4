import { useRef, useState } from 'react';

/**
 * The state of an action sheet that runs the listener's choice only after it has closed; before
 * that, another sheet or a field's focus would be ignored. Closing it without a choice does nothing.
 */
export const useSheet = () => {
  const [isVisible, setVisible] = useState(false);
  const choice = useRef<() => void>(undefined);
  const hide = (): void => setVisible(false);
  const runChoice = (): void => {
    const act = choice.current;
    choice.current = undefined;
    act?.();
  };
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
    /** For the sheet itself. */
    props: { isVisible, closeModal: hide, modalProps: { onModalHide: runChoice } },
  };
};
