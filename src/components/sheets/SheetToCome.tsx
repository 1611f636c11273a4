import { useEffect } from 'react';
import { showErrorSnackbar } from '@/config/userMessages';

/** Stands in for a sheet whose code is loading. If that fails, the listener is told. */
export const SheetToCome = ({ hasFailed }: { hasFailed: boolean }) => {
  useEffect(() => {
    if (hasFailed) showErrorSnackbar();
  }, [hasFailed]);
  return null;
};
