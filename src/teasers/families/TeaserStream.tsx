/*
 * Draws the card of a radio stream and leaves playing to the functions from `pressStream`.
 * `TeaserStream` resolves the item to a station stream and picks the live or the loop variant,
 * which gathers the lines to show: the live one from queries about programme and track, the loop
 * from the item itself. Both end in `TeaserStreamCard`, which adds the press handlers, the spoken
 * label and the shape.
 */
import { getStreamImages, getTeaserImageUrl } from '@/api/images';
import { CDSStreamTypeEnum } from '@/api/model';
import { makeActionSet } from '@/components/a11y/actionSet';
import { getSlogan, joinTrackParts } from '@/components/player/metaLines';
import { toPlainLine } from '@/components/richText/writtenMarkup';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import {
  getModerator,
  getRunning,
  getTitle,
  useEpgOnAirQuery,
  usePlaylistTrackQuery,
} from '@/player/radio/nowPlaying';
import { useStream } from '@/player/radio/streams';
import { type StationStream } from '@/player/types';
import { useAppSelector } from '@/store/hooks';
import { getPositionText } from '@/teasers/parts/positionText';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { LegacyCard } from './LegacyCard';
import { pressStreamButton, pressStreamCard } from './pressStream';
import { type StreamLines, streamShapes } from './TeaserStreamShapes';

type StreamCardProps = LegacyTeaserProps & { stream: StationStream };

const TeaserStreamCard = (props: StreamCardProps & { lines: StreamLines }) => {
  const { item, stream, lines, index, itemLength, isEmphasised, forcedShape = 'default' } = props;
  // Built from the resolved stream's uuid, which can differ from the item's when a regional
  // variant is used. A live stream with the uuid `live` gets `live-live`, the id its track has in
  // the player.
  const trackId = `${item.streamType}-${stream.uuid}`;
  const press = { item, onPressTeaser: props.onPressTeaser, stream, trackId };
  const handleTeaserPress = () => pressStreamCard(press);
  // Picture and play button go through the same function and differ in the click action they name.
  // The card's press has its own function because it also opens the player.
  const handleTeaserImagePress = () => pressStreamButton(press, 'LIVESTREAM_CLICK');
  const handleTeaserPressPlaybutton = () => pressStreamButton(press, 'PLAY_AUDIO');
  // Covers names without a layout; a missing `forcedShape` has already become 'default' above.
  const Shape = streamShapes[forcedShape] ?? streamShapes.default;
  const position = getPositionText(index, itemLength);
  // Meant for the spoken label, hence the commas between the lines. Without a teaser text it is an
  // empty string, as the template would otherwise read out "undefined".
  const text = item.teaserText?.map(toPlainLine).join(', ') ?? '';
  // Offers the card's press and the picture's press to screen readers as two named actions, since
  // they differ in whether the player opens.
  const actions = makeActionSet(
    [
      {
        id: 'open',
        label: 'Livestream starten und Maxiplayer öffnen',
        handle: handleTeaserPress,
      },
      { id: 'livestream', label: 'Livestream starten', handle: handleTeaserImagePress },
    ],
    handleTeaserPress,
  );
  return (
    <LegacyCard
      a11y={{
        ...actions,
        accessibilityRole: 'button',
        accessibilityLabel: `livestream - ${position} - ${item.title ?? ''} abspielen, ${lines.overline.toUpperCase()}, ${text}`,
      }}
      isEmphasised={isEmphasised}
      isSingleTeaser={props.isSingleTeaser}
      onPress={handleTeaserPress}
    >
      <Shape
        {...lines}
        identifier={item.uuid}
        isEmphasised={isEmphasised}
        onPressPlayButton={handleTeaserPressPlaybutton}
        onPressTeaserImage={handleTeaserImagePress}
        trackId={trackId}
      />
    </LegacyCard>
  );
};

/** Shows what is on air. */
const TeaserStreamLive = (props: StreamCardProps) => {
  const { item, stream } = props;
  const { streamTeaserLiveSubheader } = useAppSelector(selectDiscoverScreenTexts);
  // Asks for the resolved stream, so a regional variant shows its own programme and track. Until
  // an answer arrives `onAir` and `track` are undefined, and the fallbacks below apply.
  const { data: onAir } = useEpgOnAirQuery({ streamUUID: stream.uuid });
  const { data: track } = usePlaylistTrackQuery({ streamUUID: stream.uuid });
  const programme = getTitle(onAir);
  // `filter(Boolean)` drops a missing part, so a programme without a moderator has no trailing
  // space. With neither part the joined string is empty and the item's title is used; `??`
  // wouldn't do here, because an empty string isn't nullish. Without a track, the text line is the
  // slogan for the programme.
  const lines = {
    overline: streamTeaserLiveSubheader,
    title: [programme, getModerator(onAir)].filter(Boolean).join(' ') || item.title,
    text: track ? joinTrackParts(track, ['title', 'interpret']) : getSlogan(programme),
    imageUrl: getStreamImages(stream, getRunning(onAir)).artwork,
  };
  return <TeaserStreamCard {...props} lines={lines} />;
};

const TeaserStreamLoop = (props: StreamCardProps) => {
  const { item } = props;
  const { streamTeaserLoopSubheader } = useAppSelector(selectDiscoverScreenTexts);
  // No query is needed, as the item describes itself. The lines of text are joined with spaces for
  // display, while the spoken label uses commas.
  const lines = {
    overline: streamTeaserLoopSubheader,
    title: item.title,
    text: item.teaserText?.map(toPlainLine).join(' '),
    imageUrl: getTeaserImageUrl(item),
  };
  return <TeaserStreamCard {...props} lines={lines} />;
};

/** One of the station's streams, or its variant for the listener's region. */
export const TeaserStream = (props: LegacyTeaserProps) => {
  const stream = useStream(props.item.uuid);
  // Without a matching stream there is nothing to play, so no card appears.
  if (!stream) return null;
  // Other stream types, and a missing one, are treated as a loop. The variants are separate
  // components, so the queries of the live one don't run for a loop.
  const isLive = props.item.streamType === CDSStreamTypeEnum.Live;
  const Card = isLive ? TeaserStreamLive : TeaserStreamLoop;
  return <Card {...props} stream={stream} />;
};
