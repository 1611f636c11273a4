import { voidPromise } from '@radio/toolkit';
import { useCallback, useEffect, useRef } from 'react';
import { updateDiscover, useDiscoverQuery } from '@/api/discover';
import { useHasInetConnection } from '@/signals/connectivity';
import { useReconnectEffect } from '@/signals/deviceEvents';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { useTheme } from '@/theme/theme';
import { DiscoverScreenTemplate } from './DiscoverScreenTemplate';

/** Documents that the page asks of each row: enough to tell what the row is. */
const PAGE_SIZE = 3;

const templates: TemplateMap<typeof DiscoverScreenTemplate> = { base: DiscoverScreenTemplate };

/** The station's curated page. Start-up has fetched it; here it is only kept fresh. */
export const DiscoverScreen = () => {
  const { data, isError, isFetching, refetch } = useDiscoverQuery(PAGE_SIZE);
  const isOnline = useHasInetConnection();
  const Template = getTemplate(templates, useTheme().id);

  // A request under way serves whoever asks meanwhile.
  const fetchPage = useCallback(() => voidPromise(refetch({ cancelRefetch: false })), [refetch]);

  const isMissing = useRef(!data && isOnline);
  useEffect(() => {
    // Start-up may have failed to get it: that is no reason for an empty home.
    if (isMissing.current) fetchPage();
    isMissing.current = false;
  }, [fetchPage]);

  useReconnectEffect(fetchPage);

  const refresh = useCallback(() => {
    // The teasers on show belong to the rows, not to the page.
    voidPromise(updateDiscover());
    fetchPage();
  }, [fetchPage]);

  return <Template page={data} isLoading={!data && (isFetching || !isError)} refresh={refresh} />;
};
