import { voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { type ChatMessage } from '@radio/messenger';
import { findOwnFile } from './ownFile';

/**
 * Where a message's picture or film is: on the device, as long as it is there, else at the
 * service. Nothing until that is known, or when it is nowhere.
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
