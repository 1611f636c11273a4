import { type A11yActionSet } from '@/components/a11y/utils';

type A11yActionItem = {
  id: string;
  label: string;
  /** Must report its own errors, because no caller awaits it. */
  handle?: () => unknown;
};

/** What a teaser does when it is pressed, offered as its last action. */
export type OpenRecord = { label: string; action?: () => unknown };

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
