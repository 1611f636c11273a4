/*
 * Draws the layouts of a stream's card from finished lines, without reading the store. The default
 * and the max layout share texts, footer and a playable picture; the min layout has no picture and
 * puts its play button into the footer. The press handlers come in as props, and the layout
 * decides which one belongs to the picture and which to the button.
 */
import { type ComponentType } from 'react';
import { FooterText } from '@/teasers/parts/FooterText';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import { TeaserImageDefault, TeaserImageMax } from '@/teasers/parts/TeaserImages';
import { PlayableImage, TeaserPlayButton } from '@/teasers/parts/TeaserPlayButton';
import { TeaserSubHeader } from '@/teasers/parts/TeaserSubHeader';
import { Footer, TallShape, WideShape } from './shapes';

/** The texts and the picture of a stream's card, for every shape. */
export type StreamLines = { overline: string; title?: string; text?: string; imageUrl: string };

type StreamTeaserLayoutProps = StreamLines & {
  identifier?: string;
  isEmphasised: boolean;
  /**
   * Goes to the play button or the playable picture, and has to be the same id the press handlers
   * use, or the button would refer to another track.
   */
  trackId: string;
  onPressTeaserImage: () => Promise<boolean>;
  onPressPlayButton: () => Promise<boolean>;
};

/**
 * Just the max layout sets `isMaxi`; for the others it stays undefined and the title keeps its
 * normal size.
 */
const Texts = (props: StreamTeaserLayoutProps & { isMaxi?: boolean }) => {
  const { overline, title, isEmphasised, isMaxi } = props;
  return (
    <>
      <TeaserSubHeader isEmphasised={isEmphasised}>{overline}</TeaserSubHeader>
      <TeaserHeader isEmphasised={isEmphasised} isMaxi={isMaxi}>
        {title}
      </TeaserHeader>
    </>
  );
};

/**
 * Drawn even if `text` is missing, so the footer keeps its place in the layout.
 */
const StreamFooter = ({ text, isEmphasised }: StreamTeaserLayoutProps) => (
  <Footer
    start={
      <FooterText isEmphasised={isEmphasised} numberOfLines={2}>
        {text}
      </FooterText>
    }
  />
);

/**
 * `isWide` chooses the image component as well as the button's handler. On the default card the
 * two handlers differ in the click action they report, so swapping them would change the tracking
 * and not the playback.
 */
const StreamImage = ({ isWide, ...props }: StreamTeaserLayoutProps & { isWide?: boolean }) => {
  const { identifier, imageUrl, trackId, onPressTeaserImage, onPressPlayButton } = props;
  const Image = isWide ? TeaserImageMax : TeaserImageDefault;
  return (
    <PlayableImage
      // On the wide card, picture and button do the same.
      onPress={isWide ? onPressTeaserImage : onPressPlayButton}
      onPressImage={onPressTeaserImage}
      stopOnPress
      trackId={trackId}
    >
      <Image identifier={identifier} url={imageUrl} />
    </PlayableImage>
  );
};

const TeaserStreamDefault = (props: StreamTeaserLayoutProps) => (
  <WideShape
    footer={<StreamFooter {...props} />}
    image={<StreamImage {...props} />}
    texts={<Texts {...props} />}
  />
);

/**
 * There is no `PlayableImage` here to carry a button, so a separate one stands before the text.
 * The text gets no line limit from this layout.
 */
const TeaserStreamMin = (props: StreamTeaserLayoutProps) => {
  const { text, isEmphasised, trackId, onPressPlayButton } = props;
  const start = (
    <>
      <TeaserPlayButton onPress={onPressPlayButton} stopOnPress trackId={trackId} />
      <FooterText isEmphasised={isEmphasised}>{text}</FooterText>
    </>
  );
  return <TallShape footer={<Footer start={start} />} texts={<Texts {...props} />} />;
};

const TeaserStreamMax = (props: StreamTeaserLayoutProps) => (
  <TallShape
    footer={<StreamFooter {...props} />}
    image={<StreamImage {...props} isWide />}
    texts={<Texts {...props} isMaxi />}
  />
);

/**
 * Lookups by name may come back undefined, so the type makes the caller think of a fallback.
 */
type Shapes = Partial<Record<string, ComponentType<StreamTeaserLayoutProps>>>;

/**
 * `TeaserStreamCard` indexes this map with `forcedShape` directly; a name not listed here ends at
 * `default`, which the type requires to exist.
 */
export const streamShapes: Shapes & { default: ComponentType<StreamTeaserLayoutProps> } = {
  default: TeaserStreamDefault,
  min: TeaserStreamMin,
  max: TeaserStreamMax,
};
