import { type A11yActionSet } from './utils';

type A11yActionItem = {
  id: string;
  label: string;
  /** Must report its own errors, because no caller awaits it. */
  handle?: () => unknown;
};

/** Actions that don't apply are passed as null or false. */
export const makeActionSet = (
  items: (A11yActionItem | null | false | undefined)[],
  onTap?: () => unknown,
): A11yActionSet => {
  const offered = items.filter((item) => !!item);
  return {
    accessibilityActions: offered.map(({ id, label }) => ({ name: id, label })),
    onAccessibilityAction: ({ nativeEvent }) =>
      void offered.find(({ id }) => id === nativeEvent.actionName)?.handle?.(),
    onAccessibilityTap: () => void onTap?.(),
  };
};
