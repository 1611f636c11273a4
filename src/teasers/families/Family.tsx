/*
 * Picks the legacy card for a document's family and passes the teaser's props on to it, adjusting
 * the emphasis to the current station.
 */
import { type ComponentType } from 'react';
import { type LegacyFamily } from '@/teasers/dispatch';
import { type LegacyTeaserProps } from '@/teasers/Teaser';
import { useTheme } from '@/theme/theme';
import { type ThemeId } from '@/theme/types';
import { TeaserAudio } from './TeaserAudio';
import { TeaserLink } from './TeaserLink';
import { TeaserMessenger } from './TeaserMessenger';
import { TeaserPodcast } from './TeaserPodcast';
import { TeaserStream } from './TeaserStream';
import { TeaserVideo } from './TeaserVideo';

/**
 * The `Record` type makes a new legacy family a type error until it has a card here. Several
 * families may share one, as both stream types do.
 */
const cards: Readonly<Record<LegacyFamily, ComponentType<LegacyTeaserProps>>> = {
  audio: TeaserAudio,
  audio_live: TeaserStream,
  audio_loop: TeaserStream,
  video: TeaserVideo,
  link: TeaserLink,
  sendungDoc: TeaserPodcast,
  labeledFilter: TeaserPodcast,
  include_wellenappsMessengerTeaser: TeaserMessenger,
};

/** In other stations only the row's background shows that it is emphasised. */
const stationsWithInvertedCards: readonly ThemeId[] = ['qrx3', 'qrx4', 'qrx5'];

/**
 * `family` is taken out of the props, so the cards do not receive it. The emphasis is set after
 * the spread and reaches a card only in the listed themes.
 */
export const Family = (props: LegacyTeaserProps & { family: LegacyFamily }) => {
  const { family, isEmphasised, ...rest } = props;
  const Card = cards[family];
  const hasInvertedCards = stationsWithInvertedCards.includes(useTheme().id);
  return <Card {...rest} isEmphasised={isEmphasised && hasInvertedCards} />;
};
