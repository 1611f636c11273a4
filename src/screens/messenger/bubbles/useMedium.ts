import { voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { type ChatMessage } from '@radio/messenger';
import { findOwnFile } from './ownFile';

/**
 * The location of a message's picture or video: on the device if the file still exists, otherwise
 * at the service. Undefined until that is known, or if there is none.
 */
export const useMedium = ({ imageLocal, image }: ChatMessage): string | undefined => {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let isCurrent = true;
    const find = async (): Promise<void> => {
      const found = (await findOwnFile(imageLocal)) ?? image;
      if (isCurrent) setAddress(found);
    };
    voidPromise(find());
    return () => {
      isCurrent = false;
    };
  }, [imageLocal, image]);
  return address;
};
