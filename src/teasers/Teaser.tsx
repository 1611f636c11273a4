import { StyleSheet, View } from 'react-native';
import { CDSMediaTypeEnum } from '@/api/model';
import { lazily } from '@/components/lazily';
import { isNGEnabled } from '@/config/getters';
import { useCopyTeaser } from './parts/copyTeaser';
import { getLegacyFamily } from './dispatch';
import { useMaxTeaserWidth } from './teaserWidth';
import { type MediaTypeProviderProps } from './types';

export type LegacyTeaserProps = Omit<MediaTypeProviderProps, 'prominence'> & {
  /** The card's background is the station's inverted colour. */
  isEmphasised: boolean;
  onLongPress: () => void;
};

/** The size of most cards, so that the row doesn't jump when they load. */
const CardToCome = () => <View style={[styles.toCome, { width: useMaxTeaserWidth(false) - 24 }]} />;

/** Most devices never show these cards, so their code loads only when needed. */
const Card = lazily(async () => (await import('./families/Family')).Family, CardToCome, false);

/**
 * Fetches the cards' code in parallel with the page that needs it; if that fails, it loads with the
 * page.
 */
export const prepareTeasers = async (): Promise<void> => {
  if (!isNGEnabled()) await Card.prepare().catch(() => undefined);
};

/**
 * An article's text belongs to its programme, and an include has none, so neither can be copied.
 */
const withoutCopy: readonly unknown[] = [CDSMediaTypeEnum.Beitrag, CDSMediaTypeEnum.Include];

/**
 * The legacy generation of teasers. Lists use `MediaTypeProvider`, which falls back to this one.
 */
export const Teaser = ({ prominence = 'default', ...props }: MediaTypeProviderProps) => {
  const { item } = props;
  const copy = useCopyTeaser(item);
  const family = getLegacyFamily(item);
  if (!family) return null;
  const hasCopy = !withoutCopy.includes(item.mediaType);
  return (
    <View style={styles.slot}>
      <Card
        {...props}
        family={family}
        isEmphasised={prominence === 'emphasis'}
        onLongPress={() => (hasCopy ? copy() : undefined)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // All cards in a row are as high as the highest one.
  slot: { flexGrow: 1 },
  toCome: { height: 125 },
});
