import { voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { completeDiscover, updateDiscover, useDiscoverQuery } from '@/api/discover';
import { useStandingFailure } from '@/components/notices/useStandingFailure';
import { useHasInetConnection } from '@/signals/connectivity';
import { useAppStateEffect, useReconnectEffect } from '@/signals/deviceEvents';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { DiscoverScreenTemplate } from './DiscoverScreenTemplate';

/** Documents that the page loads for each row: enough to know the kind of row. */
const PAGE_SIZE = 3;

/** Until what is missing is asked for again; each further try waits twice as long, up to an hour. */
const FIRST_WAIT_MS = 30_000;
const LONGEST_WAIT_MS = 3_600_000;

const templates: TemplateMap<typeof DiscoverScreenTemplate> = { base: DiscoverScreenTemplate };

/** The station's curated page. It is loaded at start-up, and only refreshed here. */
export const DiscoverScreen = () => {
  const { data, errorUpdatedAt, refetch } = useDiscoverQuery(PAGE_SIZE);
  const [hasFailed, forgetFailure] = useStandingFailure(errorUpdatedAt);
  const isOnline = useHasInetConnection();
  const Template = useTemplate(templates);

  // If a request is already running, no second one starts.
  const fetchPage = useCallback(() => voidPromise(refetch({ cancelRefetch: false })), [refetch]);

  const fetchMissing = (): void => {
    if (isOnline && (!data || data.isIncomplete)) voidPromise(completeDiscover());
  };
  const tryAgain = useEffectEvent(fetchMissing);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // The page, or some of its rows, may have failed to load at start-up.
    const complete = (wait: number): void => {
      tryAgain();
      timer = setTimeout(() => complete(Math.min(2 * wait, LONGEST_WAIT_MS)), wait);
    };
    complete(FIRST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  // By then the next try may be an hour off.
  useAppStateEffect({ onForeground: fetchMissing });
  useReconnectEffect(fetchPage);

  const refresh = useCallback(() => {
    forgetFailure();
    // The visible teasers are loaded by the rows, not by the page.
    voidPromise(updateDiscover());
    fetchPage();
  }, [fetchPage, forgetFailure]);

  return <Template page={data} isLoading={!data && !hasFailed} refresh={refresh} />;
};
