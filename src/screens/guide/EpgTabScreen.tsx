import { voidPromise } from '@radio/toolkit';
import { useIsFocused } from '@react-navigation/native';
import { useStandingFailure } from '@/components/notices/useStandingFailure';
import { readStationTime } from '@/config/stationTime';
import { useToday } from '@/config/useToday';
import { type DayPage } from '@/navigation/dayTabs/DayTabs';
import { type Day } from '@/player/radio/days';
import { useEpgOnAirQuery, useEpgQuery } from '@/player/radio/nowPlaying';
import { useStationStreamsQuery } from '@/player/radio/streams';
import { EpgList } from './EpgList';

type EpgTabScreenProps = DayPage & { dateStr: Day };

/** One day of the station's programme. */
export const EpgTabScreen = ({ dateStr, ...page }: EpgTabScreenProps) => {
  const isToday = dateStr === useToday();
  const streams = useStationStreamsQuery();
  // Each day that was opened stays mounted, also below other pages.
  const isShown = useIsFocused();
  const guide = useEpgQuery({ day: new Date(readStationTime(dateStr)), isShown });
  const { data: epgOnAir } = useEpgOnAirQuery({ onlyForLiveIndex: isShown });
  // Without the streams, the guide has no address.
  const awaited = streams.data ? guide : streams;
  const [hasFailed, forgetFailure] = useStandingFailure(awaited.errorUpdatedAt);
  const retry = (): void => {
    forgetFailure();
    voidPromise(awaited.refetch());
  };
  const entries = guide.data ?? [];
  const index = epgOnAir?.index ?? -1;
  // After midnight the list and the current programme load separately, so they may not match yet.
  const isOnAir =
    isToday && !guide.isPlaceholderData && entries[index]?.epgId === epgOnAir?.epg.epgId;
  return (
    <EpgList
      // After midnight the new day's list starts afresh, wherever the listener left the old one.
      key={dateStr}
      {...page}
      data={entries}
      onAirIndex={isOnAir ? index : -1}
      isLoading={!guide.isSuccess && !hasFailed}
      onRetry={retry}
    />
  );
};
