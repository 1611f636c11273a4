import { useState } from 'react';
import { lazily } from '@/components/lazily';
import { type ActionSheetProps } from './ChoiceSheet';

const Sheet = lazily(
  async () => (await import('./ChoiceSheet')).ChoiceSheet,
  () => null,
);

/** Many places have one, few are ever opened: each begins with its first use. */
export const NewActionSheet = (props: ActionSheetProps) => {
  const [isUsed, setUsed] = useState(props.isVisible);
  if (props.isVisible && !isUsed) setUsed(true);
  return isUsed ? <Sheet {...props} /> : null;
};
