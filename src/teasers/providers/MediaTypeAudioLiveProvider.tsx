/*
 * Draws the card of a live stream and wires its two ways of being pressed. The item's uuid looks
 * up the matching stream, and the item, the stream, the derived id and the sheet's ref travel
 * together in one object to the press handlers. A press on the card asks for the player to open, a
 * press on the play button doesn't, and a bubble takes a handler of its own. The sheet of streams
 * is drawn beside the card when the teaser counts as regional.
 */
import { useRef } from 'react';
import { getTeaserImageUrl } from '@/api/images';
import {
  type ActionSheetHandle,
  NewActionSheetStreams,
} from '@/components/player/NewActionSheetStreams';
import { useStream } from '@/player/radio/streams';
import { useAppSelector } from '@/store/hooks';
import { selectHasRegionalStream } from '@/store/slices/stationStreamsSlice';
import {
  isRegionalTeaser,
  pressLiveTeaser,
  handleStreamBubblePress,
} from '@/teasers/actions/livePress';
import { TeaserDotMenuNG } from '@/teasers/parts/TeaserDotMenuNG';
import { TeaserPlayButtonNG } from '@/teasers/parts/TeaserPlayButtonNG';
import { getTextSubTitle } from '@/teasers/parts/textSubTitle';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** One of the station's own streams. */
export const MediaTypeAudioLiveProvider = (props: MediaTypeProviderProps) => {
  const { item, teaserType, forceImageUrl, onPressTeaser, bubbleProps } = props;
  const stream = useStream(item.uuid);
  const hasRegionalStream = useAppSelector(selectHasRegionalStream);
  // Shared by the press handlers and the sheet below. It stays null while no sheet is drawn, which
  // is the case for a teaser that isn't regional.
  const sheet = useRef<ActionSheetHandle>(null);
  // Falls back to the item's own uuid while no stream is found: with the stream type "live" and a
  // stream "a" it reads "live-a". The card and the play button get the same id, so change them
  // together.
  const trackId = `${item.streamType}-${stream?.uuid ?? item.uuid}`;
  const live = { item, onPressTeaser, bubbleProps, stream, trackId, sheet };
  const isBubble = teaserType === TeaserTypeEnum.STREAM_BUBBLE;
  // Returns the handler instead of running it. In a bubble the argument has no effect, so there
  // the card and its button do the same.
  const press = (shouldOpenPlayer: boolean) => () =>
    isBubble ? handleStreamBubblePress(live) : pressLiveTeaser(live, shouldOpenPlayer);
  return (
    <>
      <TeaserTemplate
        a11yTeaserPress={{
          accessibilityRole: 'link',
          accessibilityLabel: bubbleProps?.a11yLabel ?? item.title,
        }}
        buttonBottomRightComponent={() => (
          <TeaserPlayButtonNG
            item={{ ...item, uuid: trackId }}
            onPress={press(false)}
            shouldHideProgress
            shouldUseStopIcon
          />
        )}
        buttonTopRightComponent={(look) => <TeaserDotMenuNG {...look} item={item} />}
        handleTeaserPress={press(true)}
        isLive
        subTitle={getTextSubTitle(props)}
        teaser={props}
        thumbnail={forceImageUrl ?? getTeaserImageUrl(item)}
        uuid={trackId}
      />
      {isRegionalTeaser({ item, stream }, hasRegionalStream) ? (
        <NewActionSheetStreams newRef={sheet} playAfterSelection />
      ) : null}
    </>
  );
};
