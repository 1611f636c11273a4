import { type ComponentProps } from 'react';
import { Image } from '@/platform/image';
import { useFailedAddresses } from './useFailedAddresses';

type SingleImageProps = Omit<ComponentProps<typeof Image>, 'source' | 'onError'> & {
  source: string;
  onError?: () => void;
};

/** A picture that exists in one size only. If it gets lost, it is loaded again later. */
export const SingleImage = ({ source, onError, ...props }: SingleImageProps) => {
  const [failed, addFailure] = useFailedAddresses(source, [source], []);
  const handleFailure = (): void => {
    addFailure(source);
    onError?.();
  };
  return (
    <Image {...props} onError={handleFailure} source={failed.length > 0 ? undefined : source} />
  );
};
