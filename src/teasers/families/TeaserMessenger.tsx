/*
 * Draws an invitation card whose title, subtitle and button text come from the item's
 * `parameterAttributes`, not from its ordinary title. `TeaserMessenger` creates one `open`
 * function and gives it to the card and, through the chosen shape, to the button, so either press
 * ends in `openMessengerInvitation`. The two layouts share `Texts` and `Invitation` and differ in
 * the arrangement, the image component and the title's size.
 */
import { View } from 'react-native';
import { getTeaserImageUrl } from '@/api/images';
import { CtaButton } from '@/components/controls/CtaButton';
import { ICON_FONT } from '@/components/icons/iconNames';
import { openMessengerInvitation } from '@/teasers/actions/openMessengerInvitation';
import { FooterText } from '@/teasers/parts/FooterText';
import { TeaserHeader } from '@/teasers/parts/TeaserHeader';
import { TeaserImageDefault, TeaserImageMax } from '@/teasers/parts/TeaserImages';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useCardLabel } from './cardLabel';
import { LegacyCard } from './LegacyCard';
import { TallShape, WideShape } from './shapes';
import { getValidTeaserShape } from './validShape';

type MessengerShapeProps = Pick<LegacyTeaserProps, 'item' | 'isEmphasised'> & {
  onPressMessengerTeaserCtaButton: () => void;
};

/**
 * With `isMaxi` the title gets at most two lines; without it `maxNumberOfLines` is undefined and
 * the limit is left to `TeaserHeader`. Calling the hook inside the JSX works because it runs
 * unconditionally on each render.
 */
const Texts = ({ item, isEmphasised, isMaxi }: MessengerShapeProps & { isMaxi?: boolean }) => (
  <View style={useThemedStyles(getStyles).texts}>
    <TeaserHeader
      isEmphasised={isEmphasised}
      isMaxi={isMaxi}
      isTeaserExpanded
      maxNumberOfLines={isMaxi ? 2 : undefined}
    >
      {item.parameterAttributes?.TeaserTitel}
    </TeaserHeader>
    <FooterText isEmphasised={isEmphasised} numberOfLines={2}>
      {item.parameterAttributes?.TeaserUntertitel}
    </FooterText>
  </View>
);

const Invitation = (props: MessengerShapeProps) => {
  const { item, isEmphasised, onPressMessengerTeaserCtaButton } = props;
  // Fetched before the label is checked, since a hook must not depend on whether there is a
  // button.
  const styles = useThemedStyles(getStyles);
  // An item without this text, or with an empty one, gets no button; the press on the card is then
  // what opens the invitation.
  const label = item.parameterAttributes?.teaserCtaButtonTitle;
  return label ? (
    <View style={styles.invitation}>
      <CtaButton
        iconName={ICON_FONT.TAB_MESSENGER_ACTIVE}
        onPress={onPressMessengerTeaserCtaButton}
        size="small"
        style={isEmphasised ? styles.emphasised : null}
      >
        {label}
      </CtaButton>
    </View>
  ) : null;
};

const TeaserMessengerDefault = (props: MessengerShapeProps) => (
  <WideShape
    footer={<Invitation {...props} />}
    image={
      <TeaserImageDefault
        identifier={props.item.uuid}
        mediaType="link"
        url={getTeaserImageUrl(props.item)}
      />
    }
    texts={<Texts {...props} />}
  />
);

const TeaserMessengerMax = (props: MessengerShapeProps) => (
  <TallShape
    footer={<Invitation {...props} />}
    image={<TeaserImageMax identifier={props.item.uuid} url={getTeaserImageUrl(props.item)} />}
    texts={<Texts {...props} isMaxi />}
  />
);

const shapes = { default: TeaserMessengerDefault, max: TeaserMessengerMax };

/** An invitation to write to the station. */
export const TeaserMessenger = (props: LegacyTeaserProps) => {
  const { item, forcedShape, isEmphasised } = props;
  // The text size plays no part here, unlike in `TeaserLink`: a forced shape is passed on as it
  // is.
  const Shape = shapes[getValidTeaserShape({ item, templates: shapes, forcedShape }) ?? 'default'];
  // May be undefined, in which case `useCardLabel` falls back to an empty title.
  const title = item.parameterAttributes?.TeaserTitel;
  const accessibilityLabel = useCardLabel('teaserMessenger', props, title);
  // One closure for card and button, so a change to what opening does reaches both.
  const open = (): void => openMessengerInvitation(props);
  return (
    <LegacyCard
      a11y={{ accessibilityRole: 'link', accessibilityLabel }}
      isEmphasised={isEmphasised}
      isSingleTeaser={props.isSingleTeaser}
      onPress={open}
    >
      <Shape isEmphasised={isEmphasised} item={item} onPressMessengerTeaserCtaButton={open} />
    </LegacyCard>
  );
};

/**
 * Can stand below the components because they read it when they render, after the module has been
 * evaluated. `box-none` lets a press beside the button pass through the wrapper to the card, while
 * the button still takes its own. `emphasised` is empty by default and filled in for the station
 * that needs it.
 */
const getStyles = createStationStyle(({ theme }) => ({
  default: {
    texts: { gap: 4 },
    invitation: { alignItems: 'flex-start', paddingVertical: 10, pointerEvents: 'box-none' },
    emphasised: {},
  },
  // The button has the card's colour, so it needs a border.
  qrx5: { emphasised: { borderWidth: 1, borderColor: theme.colors.foregroundInvert } },
}));
