/*
 * Shows the guide as tabs, one for each offset in guideDays, and lets EpgTabScreen draw the day. A
 * press on the app's own tab leads back to the tab with offset 0.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Page } from '@/components/layout/Page';
import { DayTabs } from '@/navigation/dayTabs/DayTabs';
import { type Day } from '@/player/radio/days';
import { guideDays } from '@/signals/routes';
import { EpgTabScreen } from './EpgTabScreen';

/**
 * The tabs and the tabPress listener below must agree on these names, so both use this function: 0
 * gives Epg-0, -1 gives Epg--1.
 */
const getRouteName = (offset: number): string => `Epg-${offset}`;

/** A day's page is reported with its date. */
const getParams = (date: Day, dateText: string) => ({
  date,
  dateText,
  trackingScreenName: 'Epg',
});

type Navigation = {
  navigate: (name: string, params: { screen: string }) => void;
  getParent: (name: 'MainTabNav') => AppTabs | undefined;
};
type AppTabs = { addListener: (type: 'tabPress', listener: () => void) => () => void };

/** The station's programme guide, from six days ago to six days ahead. */
export const EpgTabNavigator = () => {
  const { name } = useRoute();
  const navigation = useNavigation<Navigation>();
  // The effect returns what addListener returns, so the listener is removed on unmount. Without a
  // MainTabNav parent nothing is registered.
  useEffect(
    () =>
      navigation
        .getParent('MainTabNav')
        ?.addListener('tabPress', () => navigation.navigate(name, { screen: getRouteName(0) })),
    [name, navigation],
  );
  return (
    <Page>
      <DayTabs
        title="Programm"
        isGuide
        offsets={guideDays}
        getRouteName={getRouteName}
        getParams={getParams}
        isInSideMenu={name === 'ProgramMenu'}
        renderDay={(date, page) => <EpgTabScreen {...page} dateStr={date} />}
      />
    </Page>
  );
};
