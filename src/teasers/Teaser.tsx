import { StyleSheet, View } from 'react-native';
import { CDSMediaTypeEnum } from '@/api/model';
import { lazily } from '@/components/lazily';
import { isNGEnabled } from '@/config/getters';
import { useCopyTeaser } from './parts/copyTeaser';
import { getLegacyFamily } from './dispatch';
import { type MediaTypeProviderProps, useMaxTeaserWidth } from './types';

export type LegacyTeaserProps = Omit<MediaTypeProviderProps, 'prominence'> & {
  /** The card stands on the station's inverted colour. */
  isEmphasised: boolean;
  onLongPress: () => void;
};

const load = async () => (await import('./families/Family')).Family;

/** As large as most cards, so that the row keeps its place until they are here. */
const CardToCome = () => <View style={[styles.toCome, { width: useMaxTeaserWidth(false) - 24 }]} />;

/** Most devices never show these cards: only where they are drawn their code is fetched. */
const LateFamily = lazily(load, CardToCome, false);

let Family: Awaited<ReturnType<typeof load>> | undefined;

/**
 * Fetches the cards beside the page that needs them; what doesn't come now comes with the page. What
 * is here is drawn at once: what was waited for is drawn after everything else on the page.
 */
export const prepareTeasers = async (): Promise<void> => {
  if (!isNGEnabled()) Family = await load().catch(() => undefined);
};

/** An article's text is its programme's, and an include has none of its own. */
const withoutCopy: readonly unknown[] = [CDSMediaTypeEnum.Beitrag, CDSMediaTypeEnum.Include];

/** The legacy generation of teasers. Lists draw `MediaTypeProvider`, which comes here if need be. */
export const Teaser = ({ prominence = 'default', ...props }: MediaTypeProviderProps) => {
  const { item } = props;
  const copy = useCopyTeaser(item);
  const family = getLegacyFamily(item);
  if (!family) return null;
  const Card = Family ?? LateFamily;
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
  // The cards of a row are as high as its highest.
  slot: { flexGrow: 1 },
  toCome: { height: 125 },
});
