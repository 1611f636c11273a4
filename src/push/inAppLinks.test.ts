/*
 * Checks for each profile that the in-app links in its screen configuration have an entry, and
 * that the configured paths resolve to a navigation state.
 */
import { getStateFromPath } from '@react-navigation/native';
import { profiles } from '@/config/profiles/all';
import { linkingConfig, LINK_PREFIX } from './pageAddresses';

/**
 * Leaves out web addresses; a match ends before a closing bracket, quote or whitespace.
 */
const LINK = /\b(?!https?:)\w+:\/\/[^)"\s]*/g;

test.each(Object.entries(profiles))('%s has no dead in-app links', (_station, profile) => {
  const links = profile.inAppLinkConfiguration;
  const texts = JSON.stringify(profile.screenConfiguration);
  const used = [...texts.matchAll(LINK)].map(([link]) => link);
  expect(used).toContain(`${LINK_PREFIX}privacyPolicy`);
  expect(used.filter((link) => !links[link.replace(LINK_PREFIX, '')])).toEqual([]);

  const dead = Object.values(links).filter((path = '') => !getStateFromPath(path, linkingConfig));
  expect(dead).toEqual([]);
});
