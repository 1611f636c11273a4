/*
 * Draws a card that leads somewhere else, with one handler for the card and its button. A press is
 * reported first and then handed on to the action that follows the link. If the link's target is a
 * form, the card also listens to a shared observable and shows its button as loading while that
 * form is on its way.
 */
import { type CDSDocument } from '@/api/model';
import { ICON_FONT } from '@/components/icons/iconNames';
import { placeholderTranslator } from '@/config/placeholders';
import { selectDiscoverScreenA11yTexts } from '@/config/screenSelectors';
import { useObservableValue } from '@/signals/useObservable';
import { useAppSelector } from '@/store/hooks';
import { followLinkCard } from '@/teasers/actions/followLinkCard';
import { getLinkCardTarget, isMessengerLink } from '@/teasers/actions/linkCardTarget';
import { LoadingForm$ } from '@/teasers/actions/openMessengerForm';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { getTextSubTitle } from '@/teasers/parts/textSubTitle';
import { type MediaTypeProviderProps } from '@/teasers/types';

const useLinkLabel = ({ item, index = 0, itemLength = 0 }: MediaTypeProviderProps): string => {
  const { teaserLink } = useAppSelector(selectDiscoverScreenA11yTexts);
  // The index counts from zero and the spoken position from one: index 1 of 4 is read as element 2
  // of 4. Without a position the defaults give 1 and 0.
  const data = { activeItem: index + 1, elements: itemLength, title: item.title };
  // Lower case is applied after the placeholders are filled, so it covers the title too.
  return placeholderTranslator(teaserLink, data).toLowerCase();
};

/** Whether the card's form is loading, after a press on any of its cards. */
const useIsFormLoading = (item: CDSDocument): boolean => {
  const target = getLinkCardTarget(item, {});
  // Targets of other kinds have no form to wait for and leave the id undefined.
  const formId = target?.kind === 'form' ? target.id : undefined;
  return useObservableValue(
    LoadingForm$,
    (press) => press !== undefined && press.formId === formId,
  );
};

/** Opens a web page, a page of the app or the messenger. */
export const MediaTypeLinkProvider = (props: MediaTypeProviderProps) => {
  const { item, onPressTeaser } = props;
  const label = useLinkLabel(props);
  const isLoading = useIsFormLoading(item);
  // The callback is optional and the link is followed either way.
  const open = (): void => {
    onPressTeaser?.(item, { trackingTitle: item.title });
    followLinkCard(item);
  };
  // The button's label falls back to the title for an empty link text as well as for a missing
  // one. Its icon tells messenger links from the rest.
  return (
    <TeaserTemplate
      a11yTeaserPress={{ accessibilityRole: 'link', accessibilityLabel: label }}
      buttonBottomRightProps={{
        icon: isMessengerLink(item) ? ICON_FONT.TAB_MESSENGER_ACTIVE : ICON_FONT.LINK_EXTERNAL_BOLD,
        label: item.linkText || item.title,
        isLoading,
        onPress: open,
      }}
      handleTeaserPress={open}
      subTitle={getTextSubTitle(props)}
      teaser={props}
    />
  );
};
