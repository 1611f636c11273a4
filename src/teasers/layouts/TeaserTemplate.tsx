import { type TeaserTemplateProps } from './templateProps';
import { mediaProviderTemplates } from './templates';
import { TeaserTypeEnum } from '@/teasers/types';

/** Draws a provider's props in the layout that the list asks for. */
export const TeaserTemplate = ({
  teaserType = TeaserTypeEnum.BASE,
  ...props
}: TeaserTemplateProps & { teaserType?: TeaserTypeEnum }) => {
  const Template = mediaProviderTemplates[teaserType];
  return Template ? <Template {...props} /> : null;
};
