import { type ImageProps, Image as PhoneImage } from 'expo-image';
import { useMemo } from 'react';

/** The pictures that the phone has loaded since the app's start. */
const loaded = new Set<ImageProps['source']>();

/**
 * Fades a picture in only the first time. The library does it each time, even if the phone still
 * has the picture, so that all of them blink when the listener scrolls back.
 */
export const Image = ({ onLoad, source, transition, ...props }: ImageProps) => {
  // Must not change once the picture is loaded: an iPhone would load it again.
  const fade = useMemo(() => (loaded.has(source) ? 0 : transition), [source, transition]);
  return (
    <PhoneImage
      {...props}
      onLoad={(event) => {
        loaded.add(source);
        onLoad?.(event);
      }}
      source={source}
      transition={fade}
    />
  );
};
