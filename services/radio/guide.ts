/*
 * Turns the stored weekly show lists into dated programmes and finds the show that is running at a
 * given moment. Both exported functions first look up the guide of a stream, then build the slots
 * of a Berlin day, which must be passed on as its midnight. A stored show has only a start, so its
 * end is worked out from the show that follows, across midnight if necessary.
 */
import { DateTime } from 'luxon';
import { slugOf } from '../data/content/setting';
import { besideGuide, type Guide, guides, type Show } from '../data/radio/guide';
import { regionalStreamsOf, streamsOf } from '../data/streams';
import { pictureUrl } from '../pictures/url';

const zone = 'Europe/Berlin';

interface GuideEntry {
  epgId: string;
  /** Berlin times without an offset. */
  startTime: string;
  endTime: string;
  /**
   * Leaves room for the fields that are only present for some shows.
   */
  [field: string]: unknown;
}

interface Slot {
  show: Show;
  start: DateTime;
  end: DateTime;
}

/** Regional streams share the station's guide; other streams have their own. */
const findGuide = (station: string, key: string): Guide | undefined => {
  // Checked first, so these keys never reach the search for a separate guide.
  const isStation = key === 'main' || regionalStreamsOf(station).some((one) => one.key === key);
  if (isStation) return guides[station];
  const stream = streamsOf(station).find((one) => one.key === key && one.hasGuide);
  // The second part of the picture key, so "abc.jazz-night" gives "jazz".
  const topic = stream?.pictureKey.split(/[.-]/)[1];
  return stream && besideGuide(stream.title, stream.teaserText, topic ?? 'radio');
};

/**
 * Luxon counts from Monday as 1, so 6 and 7 are the weekend.
 */
const showsOf = (guide: Guide, day: DateTime): readonly Show[] =>
  day.weekday > 5 ? guide.weekend : guide.weekday;

/** Wall-clock times, so that a show at six stays at six when the clocks change. */
const at = (day: DateTime, minutes: number): DateTime =>
  day.set({ hour: Math.floor(minutes / 60), minute: minutes % 60 });

/**
 * Needs the shows in order of their start, because each one ends when the next in the list begins.
 */
const slotsBeginningOn = (guide: Guide, day: DateTime): Slot[] => {
  const tomorrow = day.plus({ days: 1 });
  const starts = showsOf(guide, day).map((show) => ({ show, start: at(day, show.start) }));
  // The last show runs until the first one of the next day. On a Friday that comes from the
  // weekend list; an empty list gives midnight.
  const morning = at(tomorrow, showsOf(guide, tomorrow)[0]?.start ?? 0);
  return starts.map((slot, index) => ({ ...slot, end: starts[index + 1]?.start ?? morning }));
};

/** Includes the show that began before midnight. */
const slotsOf = (guide: Guide, day: DateTime): Slot[] =>
  [...slotsBeginningOn(guide, day.minus({ days: 1 })), ...slotsBeginningOn(guide, day)].filter(
    ({ end }) => end > day,
  );

const write = (time: DateTime): string => time.toFormat("yyyy-MM-dd'T'HH:mm:ss");

/**
 * Everything after the first space counts as the surname, which is empty for a single name.
 */
const presenter = (baseUrl: string, name: string) => {
  const [firstname, ...rest] = name.split(' ');
  return {
    firstname,
    lastname: rest.join(' '),
    funktion: 'Moderation',
    image: { baseUrl: pictureUrl(baseUrl, `portrait-${slugOf(name)}`), title: name, alt: name },
    link: '',
  };
};

/**
 * Optional fields are left out completely when a show has no value for them. A repeat is given as
 * days after the start and a full hour, so [1, 5] for a Monday show means Tuesday at 05:00.
 */
const describe = (baseUrl: string, station: string, { show, start, end }: Slot): GuideEntry => ({
  epgId: `${station}-${start.toFormat('yyyyMMddHHmm')}`,
  startTime: write(start),
  endTime: write(end),
  station,
  sendetitel: show.title,
  hauptTitel: show.title,
  untertitel: show.subTitle ? [show.subTitle] : [],
  ...(show.text ? { kurztext: show.text } : {}),
  ...(show.presenters.length ? { moderatorenhinweis: `Mit ${show.presenters.join(' und ')}` } : {}),
  moderatoren: show.presenters.map((name) => presenter(baseUrl, name)),
  ...(show.repeats.length
    ? {
        wiederholungen: show.repeats.map(([days, hour]) => ({
          startTime: write(start.plus({ days }).set({ hour, minute: 0 })),
          station,
        })),
      }
    : {}),
  broadcastImage: {
    baseUrl: pictureUrl(baseUrl, `${station}.${show.topic}-${slugOf(show.title)}`),
    title: show.title,
    alt: show.title,
  },
  // Some shows have only a title.
  ...(show.text
    ? {
        programmGuide: {
          copytext: [
            { text: '<p>Fragen zur Sendung? <b>Hörerservice</b>, Telefon 0800 555 0100</p>' },
          ],
        },
      }
    : {}),
});

/**
 * Null means an unreadable date or a stream without a guide.
 */
export const guideOf = (
  baseUrl: string,
  station: string,
  key: string,
  date: string,
): GuideEntry[] | null => {
  const guide = findGuide(station, key);
  // Parsed in the Berlin zone, whatever the zone of the server, so the result is midnight there.
  const day = DateTime.fromFormat(date, 'yyyy-MM-dd', { zone });
  if (!day.isValid || !guide) return null;
  return slotsOf(guide, day).map((slot) => describe(baseUrl, station, slot));
};

export const showOnAir = (station: string, key: string, moment: number): Show | undefined => {
  const guide = findGuide(station, key);
  if (!guide) return undefined;
  // At two in the morning the running show may have begun yesterday; the slots of the day include
  // it. At the exact change of shows, the new one counts.
  const day = DateTime.fromMillis(moment, { zone }).startOf('day');
  return slotsOf(guide, day).find(
    ({ start, end }) => start.toMillis() <= moment && moment < end.toMillis(),
  )?.show;
};
