import { useState } from 'react';
import { lazily } from '@/components/lazily';
import { type ActionSheetProps } from './NewActionSheetTemplate';
import { SheetToCome } from './SheetToCome';

const Sheet = lazily(
  async () => (await import('./NewActionSheetTemplate')).NewActionSheetTemplate,
  SheetToCome,
);

/** For what opens a sheet and has to load itself: so the sheet's code comes at the same time. */
export const prepareSheet = Sheet.prepare;

/** Many pages have a sheet, but few are ever opened, so each is created on first use. */
export const NewActionSheet = (props: ActionSheetProps) => {
  const [isUsed, setUsed] = useState(props.isVisible);
  if (props.isVisible && !isUsed) setUsed(true);
  return isUsed ? <Sheet {...props} /> : null;
};
