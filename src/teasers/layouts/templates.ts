import { type ComponentType } from 'react';
import { TeaserNormal } from './TeaserNormal';
import { TeaserNormalHighlight } from './TeaserNormalHighlight';
import { TeaserStreamBubble } from './TeaserStreamBubble';
import { type TeaserTemplateProps } from './templateProps';
import { TeaserTypeEnum } from '@/teasers/types';

/** The layouts by the name that a list asks for. Names without one draw nothing. */
export const mediaProviderTemplates: Partial<
  Record<TeaserTypeEnum, ComponentType<TeaserTemplateProps>>
> = {
  [TeaserTypeEnum.TEASER_NORMAL]: TeaserNormal,
  [TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT]: TeaserNormalHighlight,
  [TeaserTypeEnum.STREAM_BUBBLE]: TeaserStreamBubble,
};
