/*
 * Draws the card of a link item and follows the item's web target when it is pressed. `TeaserLink`
 * reads the text size from the store, picks one of two layouts from `shapes` and wraps it in a
 * `LegacyCard`, which takes the press and the screen reader label. The layouts keep no state:
 * item, image URL and emphasis come down as props, and both layouts end in the same icon footer.
 */
import { View } from 'react-native';
import { getTeaserImageUrl } from '@/api/images';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useAppSelector } from '@/store/hooks';
import { getTextFactor } from '@/store/slices/globalSettingsSlice';
import { followTarget } from '@/teasers/actions/followLinkCard';
import { getWebTarget } from '@/teasers/actions/linkCardTarget';
import { passive } from '@/teasers/parts/TeaserCard';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import { TeaserImageDefault, TeaserImageMax } from '@/teasers/parts/TeaserImages';
import { TeaserSubHeader } from '@/teasers/parts/TeaserSubHeader';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { useTheme } from '@/theme/theme';
import { useCardLabel } from './cardLabel';
import { LegacyCard } from './LegacyCard';
import { Footer, TallShape, WideShape } from './shapes';
import { getValidTeaserShape } from './validShape';

type LinkShapeProps = Pick<LegacyTeaserProps, 'item' | 'isEmphasised'> & { imageUrl: string };

const LinkFooter = ({ isEmphasised }: LinkShapeProps) => {
  const { colors } = useTheme();
  const color = isEmphasised ? colors.foregroundInvert : colors.text;
  return (
    <Footer>
      <View style={passive}>
        <IconFont name={ICON_FONT.LINK_LIGHT} style={{ color }} />
      </View>
    </Footer>
  );
};

const TeaserLinkDefault = (props: LinkShapeProps) => {
  const { item, imageUrl, isEmphasised } = props;
  return (
    <WideShape
      footer={<LinkFooter {...props} />}
      image={<TeaserImageDefault identifier={item.uuid} mediaType="link" url={imageUrl} />}
      texts={
        <>
          <TeaserSubHeader isVisible={false} />
          <TeaserHeader isEmphasised={isEmphasised}>{item.title}</TeaserHeader>
        </>
      }
    />
  );
};

/**
 * Unlike the wide layout, this one sets the title in the maxi style and caps it at three lines.
 */
const TeaserLinkMax = (props: LinkShapeProps) => {
  const { item, imageUrl, isEmphasised } = props;
  return (
    <TallShape
      footer={<LinkFooter {...props} />}
      image={<TeaserImageMax identifier={item.uuid} mediaType="link" url={imageUrl} />}
      texts={
        <>
          <TeaserSubHeader isVisible={false} />
          <TeaserHeader isEmphasised={isEmphasised} isMaxi isTeaserExpanded maxNumberOfLines={3}>
            {item.title}
          </TeaserHeader>
        </>
      }
    />
  );
};

/**
 * Used twice: as the templates given to `getValidTeaserShape` and as the lookup for its result, so
 * the keys have to be shape names that function can return.
 */
const shapes = { default: TeaserLinkDefault, max: TeaserLinkMax };

/** The card of a web page. */
export const TeaserLink = (props: LegacyTeaserProps) => {
  const { item, isEmphasised } = props;
  const isLargest = useAppSelector(getTextFactor) === 2;
  // At text factor 2 the tall layout replaces whatever shape the caller forced; at 1 or 1.5
  // `props.forcedShape` goes through unchanged.
  const forcedShape = isLargest ? 'max' : props.forcedShape;
  // A null or undefined result means the default layout, so `Shape` is still a component then.
  const Shape = shapes[getValidTeaserShape({ item, templates: shapes, forcedShape }) ?? 'default'];
  const accessibilityLabel = useCardLabel('teaserLink', props, item.title).toLowerCase();
  return (
    <LegacyCard
      a11y={{ accessibilityRole: 'link', accessibilityLabel }}
      isEmphasised={isEmphasised}
      isSingleTeaser={props.isSingleTeaser}
      onPress={() => {
        // The caller's optional callback runs first; if it throws, the target isn't followed.
        props.onPressTeaser?.(item, { trackingTitle: item.title });
        followTarget(getWebTarget(item));
      }}
    >
      <Shape imageUrl={getTeaserImageUrl(item)} isEmphasised={isEmphasised} item={item} />
    </LegacyCard>
  );
};
