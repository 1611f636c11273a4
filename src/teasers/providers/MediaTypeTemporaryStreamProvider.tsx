/*
 * Draws a stream that is played on demand and opens the full player once it has started. Starting
 * takes time, so the state before the press, the page and the play request are noted first and
 * compared again after the wait. The tap, the screen reader's action and the bubble's callback all
 * run through the same function, while the button at the bottom is a component of its own.
 */
import { handleError } from '@radio/toolkit';
import { getTeaserImageUrl } from '@/api/images';
import { useA11yTemporaryStreamTeaserActions } from '@/teasers/actions/screenReaderActions';
import { ModalForceOpenObservable } from '@/signals/maxiPlayer';
import { watchPage } from '@/signals/navigation';
import { useCopyTeaser } from '@/teasers/parts/copyTeaser';
import { isWanted } from '@/player/subjects';
import { getNewestRequest } from '@/player/playing/playRequest';
import { playOnDemand } from '@/teasers/actions/playOnDemand';
import { getPositionText } from '@/teasers/parts/positionText';
import { TeaserAudioButtons } from '@/teasers/parts/TeaserAudioButtons';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { type MediaTypeProviderProps } from '@/teasers/types';

const playTemporaryStream = async (
  { item, bubbleProps, onPressTeaser }: MediaTypeProviderProps,
  shouldOpenPlayer: boolean,
): Promise<void> => {
  // Has to be read before the start, which makes this very item the wanted one. A stream that was
  // already playing doesn't open the player again.
  const wasPlaying = isWanted(item.uuid);
  const isSamePage = watchPage();
  const playing = playOnDemand(item);
  // Read before the wait, so that it is the request of this press. After the wait it could belong
  // to a later one, and the comparison below would tell nothing.
  const request = getNewestRequest();
  try {
    // Leaving here skips the report of the press, but the finally block still runs and may call
    // the bubble's callback.
    if (!(await playing)) return;
    // Stays closed if the listener has gone on, started something else or stopped in the meantime.
    if (!wasPlaying && request.isCurrent() && isSamePage()) {
      // Sends false as well as true: a tap on a bubble passes false.
      ModalForceOpenObservable.next(shouldOpenPlayer);
    }
  } catch (error) {
    handleError(error, { topic: 'withPlayOnTemporaryLivestream:play' });
  } finally {
    // The carousel must not turn back to it from one that was pressed meanwhile.
    if (request.isCurrent()) bubbleProps?.callback?.();
  }
  onPressTeaser?.(item, { trackingTitle: item.title });
};

const getLabel = ({ item, index, itemLength, bubbleProps }: MediaTypeProviderProps): string => {
  // A label given by the bubble replaces the whole text. Otherwise an empty audio title falls back
  // to the title, and missing names become empty: "Konzert" alone ends in "Livestream,  -
  // Konzert".
  const { audioTitle, programmeName = '', title = '' } = item;
  const position = getPositionText(index, itemLength);
  return (
    bubbleProps?.a11yLabel ??
    `${position}, Livestream, ${programmeName.toUpperCase()} - ${audioTitle || title}`
  );
};

/** A temporary stream that isn't one of the station's own. */
export const MediaTypeTemporaryStreamProvider = (props: MediaTypeProviderProps) => {
  const { item, hideSubTitle, forceImageUrl, bubbleProps } = props;
  const copy = useCopyTeaser(item);
  // The screen reader's action asks for the full player even in a bubble, whereas the tap below
  // does so only outside one.
  const actions = useA11yTemporaryStreamTeaserActions(item, {
    action: () => playTemporaryStream(props, true),
  });
  // A hidden second line is undefined, a missing programme name an empty string; the template is
  // thus told the two cases apart.
  return (
    <TeaserTemplate
      a11yTeaserPress={{
        ...actions,
        accessibilityRole: 'button',
        accessibilityLabel: getLabel(props),
      }}
      buttonBottomRightComponent={() => (
        <TeaserAudioButtons item={item} shouldHideProgress shouldUseStopIcon />
      )}
      buttonTopRightComponent={(look) => <TeaserDotMenuNG {...look} item={item} />}
      handleTeaserLongPress={copy}
      handleTeaserPress={() => playTemporaryStream(props, !bubbleProps)}
      subTitle={hideSubTitle ? undefined : (item.programmeName ?? '')}
      teaser={props}
      thumbnail={forceImageUrl || getTeaserImageUrl(item)}
    />
  );
};
