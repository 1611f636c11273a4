import { getTeaserImageLastModified, getTeaserImageUrl } from '@/api/images';
import { type MediaTypeProviderProps, TeaserTypeEnum } from '@/teasers/types';
import { type TeaserTemplateProps } from './templateProps';
import { mediaProviderTemplates } from './templates';

type Props = TeaserTemplateProps & {
  /** What the list has passed. The document's own title and picture are the default. */
  teaser: MediaTypeProviderProps;
};

/** Draws a provider's props in the layout that the list asks for. */
export const TeaserTemplate = ({ teaser, ...props }: Props) => {
  const { item, teaserType = TeaserTypeEnum.BASE, index, isSingleTeaser, bubbleProps } = teaser;
  const Template = mediaProviderTemplates[teaserType];
  return Template ? (
    <Template
      bubbleProps={bubbleProps}
      index={index}
      isSingleTeaser={isSingleTeaser}
      teaserImageLastModified={getTeaserImageLastModified(item)}
      thumbnail={getTeaserImageUrl(item)}
      title={item.title}
      uuid={item.uuid}
      {...props}
    />
  ) : null;
};
