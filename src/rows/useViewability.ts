import { useEffect, useState } from 'react';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { createViewability } from './viewability';

const MINIMUM_VIEW_TIME = 700;

/** Reports the positions of the items that count as seen. */
export const useViewability = (
  getKeys: () => string[],
  onChange?: (viewable: number[]) => void,
) => {
  const latest = useLatestRef({ getKeys, onChange });
  // Created at once, because phones report the layout before effects run.
  const [viewability] = useState(() =>
    createViewability(MINIMUM_VIEW_TIME, (viewable) => {
      const keys = latest.current.getKeys();
      const indexes = viewable.map((key) => keys.indexOf(key)).filter((index) => index >= 0);
      latest.current.onChange?.(indexes.sort((a, b) => a - b));
    }),
  );
  useEffect(() => () => viewability.stop(), [viewability]);
  return viewability;
};
