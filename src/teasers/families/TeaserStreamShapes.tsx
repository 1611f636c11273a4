import { type ComponentType } from 'react';
import { FooterText } from '@/teasers/parts/FooterText';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import { TeaserImageDefault, TeaserImageMax } from '@/teasers/parts/TeaserImages';
import { PlayableImage, TeaserPlayButton } from '@/teasers/parts/TeaserPlayButton';
import { TeaserSubHeader } from '@/teasers/parts/TeaserSubHeader';
import { Footer, TallShape, WideShape } from './shapes';

/** The texts and the picture of a stream's card, for every shape. */
export type StreamLines = { overline: string; title?: string; text?: string; imageUrl: string };

type StreamShapeProps = StreamLines & {
  identifier?: string;
  isEmphasised: boolean;
  trackId: string;
  onPressImage: () => Promise<boolean>;
  onPressPlayButton: () => Promise<boolean>;
};

const Texts = (props: StreamShapeProps & { isMaxi?: boolean }) => {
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

const StreamFooter = ({ text, isEmphasised }: StreamShapeProps) => (
  <Footer
    start={
      <FooterText isEmphasised={isEmphasised} numberOfLines={2}>
        {text}
      </FooterText>
    }
  />
);

const StreamImage = ({ isWide, ...props }: StreamShapeProps & { isWide?: boolean }) => {
  const { identifier, imageUrl, trackId, onPressImage, onPressPlayButton } = props;
  const Image = isWide ? TeaserImageMax : TeaserImageDefault;
  return (
    <PlayableImage
      // On the wide card, picture and button do the same.
      onPress={isWide ? onPressImage : onPressPlayButton}
      onPressImage={onPressImage}
      stopOnPress
      trackId={trackId}
    >
      <Image identifier={identifier} url={imageUrl} />
    </PlayableImage>
  );
};

const TeaserStreamDefault = (props: StreamShapeProps) => (
  <WideShape
    footer={<StreamFooter {...props} />}
    image={<StreamImage {...props} />}
    texts={<Texts {...props} />}
  />
);

const TeaserStreamMin = (props: StreamShapeProps) => {
  const { text, isEmphasised, trackId, onPressPlayButton } = props;
  const start = (
    <>
      <TeaserPlayButton onPress={onPressPlayButton} stopOnPress trackId={trackId} />
      <FooterText isEmphasised={isEmphasised}>{text}</FooterText>
    </>
  );
  return <TallShape footer={<Footer start={start} />} texts={<Texts {...props} />} />;
};

const TeaserStreamMax = (props: StreamShapeProps) => (
  <TallShape
    footer={<StreamFooter {...props} />}
    image={<StreamImage {...props} isWide />}
    texts={<Texts {...props} isMaxi />}
  />
);

type Shapes = Partial<Record<string, ComponentType<StreamShapeProps>>>;

export const streamShapes: Shapes & { default: ComponentType<StreamShapeProps> } = {
  default: TeaserStreamDefault,
  min: TeaserStreamMin,
  max: TeaserStreamMax,
};
