/*
 * Lays out the three sizes of an audio's card from the same building blocks: texts, remaining
 * time, buttons and picture. All three take the same props, so the caller can swap one for
 * another, and the differences lie in the flags that each passes to the blocks. The state comes
 * from outside; the blocks only decide what to show for it. Each card ends with the progress of
 * its track.
 */
import { type CDSDocument } from '@/api/model';
import { selectFavoritesScreenTextsV2 } from '@/config/screenSelectors';
import { getAudioEntry } from '@/player/media/audioData';
import { useAppSelector } from '@/store/hooks';
import { pressPlay } from '@/teasers/actions/playPress';
import { FooterText } from '@/teasers/parts/FooterText';
import { TeaserDotMenu } from '@/teasers/parts/TeaserDotMenu';
import { TeaserDownloadSubscribeButton } from '@/teasers/parts/TeaserDownloadSubscribeButton';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import { TeaserImageDefault, TeaserImageMax } from '@/teasers/parts/TeaserImages';
import { PlayableImage, TeaserPlayButton } from '@/teasers/parts/TeaserPlayButton';
import { TeaserProgress } from '@/teasers/parts/TeaserProgress';
import { TeaserRemainingTime } from '@/teasers/parts/TeaserRemainingTime';
import { TeaserShareButton } from '@/teasers/parts/TeaserShareButton';
import { TeaserSubHeader } from '@/teasers/parts/TeaserSubHeader';
import { Footer, TallShape, WideShape } from './shapes';

type AudioShapeProps = {
  item: CDSDocument;
  title: string;
  imageUrl: string;
  isEmphasised: boolean;
  /**
   * False for an expired audio: it cannot be played, its title is disabled and the time gives way
   * to a notice, with exceptions that the cards make themselves.
   */
  isValid: boolean;
  isFavorite: boolean;
  /** Also true while the download runs. */
  isDownloaded: boolean;
  showSeries?: boolean;
  handleToggleFavorite: () => void;
};

/**
 * Being valid is not enough: an audio without an entry for the player gets no button either.
 */
const hasPlayButton = ({ item, isValid }: AudioShapeProps): boolean =>
  isValid && getAudioEntry(item) !== undefined;

/**
 * `hasOverline` wins over `showSeries` when it is set, even to false; without both, the
 * programme's name stays hidden.
 */
type TextsProps = AudioShapeProps & { isMaxi?: boolean; hasOverline?: boolean };

/**
 * `isValid` affects just the title here, so a card can pass its own value to keep the title from
 * looking disabled.
 */
const Texts = ({ item, title, isEmphasised, isValid, ...props }: TextsProps) => (
  <>
    <TeaserSubHeader
      isEmphasised={isEmphasised}
      isVisible={props.hasOverline ?? props.showSeries ?? false}
    >
      {item.programmeName}
    </TeaserSubHeader>
    <TeaserHeader disabled={!isValid} isEmphasised={isEmphasised} isMaxi={props.isMaxi}>
      {title}
    </TeaserHeader>
  </>
);

/**
 * The hook runs before the choice because hooks must be called in every render, also when the
 * notice is not needed.
 */
const Time = ({ item, isEmphasised, isValid }: AudioShapeProps) => {
  const { notAvailable } = useAppSelector(selectFavoritesScreenTextsV2);
  return isValid ? (
    <TeaserRemainingTime isEmphasised={isEmphasised} item={item} />
  ) : (
    <FooterText isEmphasised={isEmphasised}>{notAvailable}</FooterText>
  );
};

/**
 * `hasShareButton` counts as true when it is left out. For an expired audio, the smallest and the
 * large card therefore keep a disabled share button, while the default card passes false and drops
 * it. Without a share link there is none in any card. A downloaded audio gets the save button even
 * where `hasFavoriteButton` is missing.
 */
type ButtonsProps = AudioShapeProps & { hasFavoriteButton?: boolean; hasShareButton?: boolean };

/**
 * Only the smallest card has its own button for saving an audio; the others have it in the menu.
 */
const Buttons = ({ item, isEmphasised, isValid, ...props }: ButtonsProps) => (
  <>
    {props.hasFavoriteButton || props.isDownloaded ? (
      <TeaserDownloadSubscribeButton
        handleToggleFavorite={props.handleToggleFavorite}
        isDownloaded={props.isDownloaded}
        isEmphasised={isEmphasised}
        isFavorite={props.isFavorite}
        isValid={isValid}
        item={item}
      />
    ) : null}
    {item.shareLink && (props.hasShareButton ?? true) ? (
      <TeaserShareButton disabled={!isValid} isEmphasised={isEmphasised} item={item} />
    ) : null}
    <TeaserDotMenu isEmphasised={isEmphasised} item={item} />
  </>
);

/** Without a picture: the smallest card. */
export const TeaserAudioMin = (props: AudioShapeProps) => {
  const { item, isEmphasised } = props;
  // With no picture to carry the play button, it stands in the footer before the time. An expired
  // audio has no button, so the notice stands alone.
  const start = (
    <>
      {hasPlayButton(props) ? (
        <TeaserPlayButton onPress={() => pressPlay(item, 'PLAY_AUDIO')} trackId={item.uuid} />
      ) : null}
      <Time {...props} />
    </>
  );
  return (
    <>
      <TallShape
        footer={
          <Footer start={start}>
            <Buttons {...props} hasFavoriteButton />
          </Footer>
        }
        texts={<Texts {...props} />}
      />
      <TeaserProgress isEmphasis={isEmphasised} trackId={item.uuid} />
    </>
  );
};

/**
 * Both flags are set by the large card only; the default card leaves them out and gets the square
 * picture.
 */
type AudioImageProps = AudioShapeProps & {
  isWide?: boolean;
  /** Reports a press on the picture like one on the button. */
  isCounted?: boolean;
};

/**
 * The button and the picture both start the audio, but only the button names an action in every
 * case. In the default card a press on the picture passes undefined instead of 'PLAY_AUDIO'.
 */
const AudioImage = ({ isWide, isCounted, ...props }: AudioImageProps) => {
  const { item, imageUrl, isValid } = props;
  const Image = isWide ? TeaserImageMax : TeaserImageDefault;
  const image = (
    <Image disabled={!isValid} identifier={item.uuid} mediaType={item.mediaType} url={imageUrl} />
  );
  // Without something to play, the bare picture has no press handler of its own here, and the
  // card's press opens the page.
  return hasPlayButton(props) ? (
    <PlayableImage
      onPress={() => pressPlay(item, 'PLAY_AUDIO')}
      onPressImage={() => pressPlay(item, isCounted ? 'PLAY_AUDIO' : undefined)}
      trackId={item.uuid}
    >
      {image}
    </PlayableImage>
  ) : (
    image
  );
};

/** With a square picture at the left. */
export const TeaserAudioDefault = (props: AudioShapeProps) => (
  <>
    <WideShape
      footer={
        <Footer start={<Time {...props} />}>
          <Buttons {...props} hasShareButton={props.isValid} />
        </Footer>
      }
      image={<AudioImage {...props} />}
      // The card's frame already shows that the audio has expired.
      texts={<Texts {...props} hasOverline isValid />}
    />
    <TeaserProgress isEmphasis={props.isEmphasised} trackId={props.item.uuid} />
  </>
);

/** With a wide picture on top, and large type. */
export const TeaserAudioMax = (props: AudioShapeProps) => (
  <>
    <TallShape
      footer={
        <Footer start={<Time {...props} />}>
          <Buttons {...props} />
        </Footer>
      }
      image={<AudioImage {...props} isCounted isWide />}
      texts={<Texts {...props} isMaxi />}
    />
    <TeaserProgress isEmphasis={props.isEmphasised} trackId={props.item.uuid} />
  </>
);
