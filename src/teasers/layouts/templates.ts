import { type ComponentType } from 'react';
import { TeaserMini } from './TeaserMini';
import { TeaserMiniHighlight } from './TeaserMiniHighlight';
import { TeaserNormal } from './TeaserNormal';
import { TeaserNormalHighlight } from './TeaserNormalHighlight';
import { TeaserQuick } from './TeaserQuick';
import { TeaserSearch } from './TeaserSearch';
import { TeaserStage } from './TeaserStage';
import { TeaserStageHighlight } from './TeaserStageHighlight';
import { TeaserStreamBubble } from './TeaserStreamBubble';
import { type TeaserTemplateProps } from './templateProps';
import { TeaserTypeEnum } from '@/teasers/types';

/** The layouts by the names that lists use. The base type draws nothing. */
export const mediaProviderTemplates: Readonly<
  Record<TeaserTypeEnum, ComponentType<TeaserTemplateProps> | undefined>
> = {
  [TeaserTypeEnum.BASE]: undefined,
  [TeaserTypeEnum.QUICK]: TeaserQuick,
  [TeaserTypeEnum.MINI]: TeaserMini,
  [TeaserTypeEnum.MINI_HIGHLIGHT]: TeaserMiniHighlight,
  [TeaserTypeEnum.TEASER_NORMAL]: TeaserNormal,
  [TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT]: TeaserNormalHighlight,
  [TeaserTypeEnum.TEASER_STAGE]: TeaserStage,
  [TeaserTypeEnum.TEASER_STAGE_HIGHLIGHT]: TeaserStageHighlight,
  [TeaserTypeEnum.TEASER_SEARCH]: TeaserSearch,
  [TeaserTypeEnum.STREAM_BUBBLE]: TeaserStreamBubble,
};
