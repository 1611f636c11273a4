/*
 * Draws a card whose texts come from the item's parameter attributes instead of its usual title
 * fields. The card and its button share one handler, which passes all the props on to the
 * messenger action; that action decides what a press leads to.
 */
import { ICON_FONT } from '@/components/icons/iconNames';
import { openMessengerInvitation } from '@/teasers/actions/openMessengerInvitation';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { getPositionText } from '@/teasers/parts/positionText';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';

/** Content written by the editors themselves, such as an invitation to write. */
export const MediaTypeIncludeProvider = (props: MediaTypeProviderProps) => {
  const { item, index, itemLength, teaserType } = props;
  // The attributes may be missing altogether. The empty defaults keep the word "undefined" out of
  // the spoken label and the button, while the subtitle may stay undefined because it is optional
  // on the card.
  const {
    TeaserTitel = '',
    TeaserUntertitel,
    teaserCtaButtonTitle = '',
  } = item.parameterAttributes ?? {};
  const open = (): void => openMessengerInvitation(props);
  return (
    <TeaserTemplate
      a11yTeaserPress={{
        accessibilityRole: 'link',
        accessibilityLabel: `${getPositionText(index, itemLength)}, ${TeaserTitel}`,
      }}
      buttonBottomRightProps={{
        icon: ICON_FONT.TAB_MESSENGER_ACTIVE,
        onPress: open,
        text: teaserCtaButtonTitle,
      }}
      dateTimeDuration=" "
      handleTeaserPress={open}
      subTitle={teaserType === TeaserTypeEnum.TEASER_NORMAL ? TeaserUntertitel : undefined}
      teaser={props}
      title={TeaserTitel}
    />
  );
};
