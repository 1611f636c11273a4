import { type A11yActionSet } from '@/components/a11y/utils';

type A11yActionItem = {
  id: string;
  label: string;
  /** Reports its own failures; nobody waits for it. */
  handle?: () => unknown;
};

/** What a teaser does when it is pressed, offered as its last action. */
export type OpenRecord = { label: string; action?: () => unknown };

/** Items that don't apply are given as null or false. */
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
