/*
 * Draws a slide's picture from a list of candidate addresses, with the slide's own variants before
 * those of the default image. A load error adds the current address to the failed ones, and the
 * next render takes the first candidate that is left. Once none is left, nothing is drawn.
 */
import { StyleSheet } from 'react-native';
import { getHTTPS } from '@/api/https';
import { getOnDemandDefaultImage, qrxImageParser } from '@/api/images';
import { useAnimations } from '@/components/a11y/screenReader';
import { useFailedAddresses } from '@/components/images/useFailedAddresses';
import { Image } from '@/platform/image';

const variants = ['videoweb9x16l', 'videowebxlStoryReel'];
const FADE_MS = 200;

/**
 * An empty address must not stay in the list: find would stop at it, and the defaults behind it
 * would never get their turn.
 */
const getAddresses = (src: string | undefined): string[] =>
  variants.map((variant) => qrxImageParser(src, variant)).filter(Boolean);

/** The picture of a slide, as large as the slide itself. */
export const StoryImageBackground = ({ src, alt = '' }: { src?: string; alt?: string }) => {
  const addresses = getAddresses(getHTTPS(src));
  const defaults = getAddresses(getOnDemandDefaultImage());
  const [failed, addFailure] = useFailedAddresses(src, addresses, defaults);
  const isFading = useAnimations();
  const address = [...addresses, ...defaults].find((candidate) => !failed.includes(candidate));
  return address ? (
    <Image
      accessible={false}
      alt={alt}
      cachePolicy="memory-disk"
      contentFit="cover"
      onError={() => addFailure(address)}
      recyclingKey={address}
      source={address}
      style={styles.picture}
      transition={isFading ? FADE_MS : 0}
    />
  ) : null;
};

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
