/*
 * Draws a card that leads to an overview page. A press is reported and then pushes that page with
 * the item's address and title, so the new page has a title from the start. The card has no
 * buttons of its own.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { TeaserTemplate } from '@/teasers/layouts/TeaserTemplate';
import { getPositionText } from '@/teasers/parts/positionText';
import { type MediaTypeProviderProps } from '@/teasers/types';

/** Opens a page of rows on one topic. */
export const MediaTypeUebersichtProvider = (props: MediaTypeProviderProps) => {
  const { item, index, itemLength, onPressTeaser } = props;
  // The default serves the label, the card and the new page, while the report below gets the title
  // as the item has it.
  const { apiUrl, title = '' } = item;
  const navigation = useNavigation();
  const open = (): void => {
    onPressTeaser?.(item, { trackingTitle: item.title });
    navigation.dispatch(StackActions.push('Overview', { apiUrl, title }));
  };
  const position = getPositionText(index, itemLength);
  return (
    <TeaserTemplate
      a11yTeaserPress={{
        accessibilityRole: 'link',
        accessibilityLabel: `${position}, ${title} - Navigiert zu Übersichtsseite`,
      }}
      handleTeaserPress={open}
      teaser={props}
      title={title}
    />
  );
};
