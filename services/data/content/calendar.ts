/*
 * Offers a daily programme whose episodes are computed from their position instead of being
 * stored. The position gives the air time, and the air time gives both the date in the title and
 * the event for that day. The full list and the index of ids are each built at first use and then
 * kept, while a search builds just the one document it needs.
 */
import { DateTime } from 'luxon';
import type { CDSDocument } from '../../../src/api/model';
import { airTimeOf, buildEpisode, buildProgramme, episodeIdOf } from './episodes';
import { DAY, type Setting } from './setting';
import type { ProgrammeTable } from './programmes';
import type { Programme } from './shelf';
import { entries, type Entry } from './texts';

const LENGTH = 1000;

/**
 * Its own list of episodes stays empty, because titleOf supplies the entry for each position.
 */
const table: ProgrammeTable = {
  key: 'kalenderblatt',
  title: 'Kalenderblatt',
  subTitle: 'Jeden Tag ein Datum',
  text: 'Fünf Minuten über einen Tag, der etwas verändert hat, und sei es nur in einer Straße.',
  topic: 'calendar',
  episodes: [],
  minutes: [4, 5],
  rhythm: 24,
  staysForEver: true,
};

/**
 * Each line holds a title and a text, divided by the bar. Adding or removing a line changes which
 * event falls on which day, and with the titles also the input for the episodes' ids.
 */
const events = entries(`
Die erste Zugansage | Bis dahin wurde geklingelt. Dann sprach eine Frau ins Mikrofon, und alle blieben stehen.
Das Rathaus bekommt eine Uhr | Sie ging drei Minuten vor, damit niemand zu spät kommt.
Ein Ballon landet im Stadtpark | Der Pilot fragte nach dem Weg und bekam einen Teller Suppe.
Das Fernamt schließt | Vierzig Frauen zogen zum letzten Mal die Stecker.
Strom für die Vorstadt | An diesem Abend blieben in der Gartenstraße alle Vorhänge offen.
Die Brücke wird getauft | Eine Flasche Apfelsaft, weil der Sekt noch im Zoll lag.
Der Zoo bekommt eine Giraffe | Sie reiste im Möbelwagen, mit Schiebedach.
Das erste Frauenspiel im Stadion | 412 Zuschauer, vier Tore und ein sehr stiller Verbandspräsident.
Ein Komet über dem Kanal | Die Wirtshäuser verlängerten, die Sternwarte auch.
Die Straßenbahn lernt bremsen | Nach drei Jahren Klingeln kam endlich Druckluft.
Hochwasser am Markt | Die Kapelle spielte im ersten Stock weiter.
Der letzte Nachtwächter | Er ging seine Runde und blies sich selbst die Laterne aus.
Die Bücherei öffnet am Sonntag | Der Andrang war so groß, dass die Gedichte ausgingen.
Ein Lied verlässt die Stadt | Geschrieben im Hinterhof, gesungen in vierzig Ländern.
Das Freibad wird beheizt | Auf achtzehn Grad. Es galt als Luxus.
Die erste Sendung | Ein Klavier, ein Räuspern, dann: „Hier ist der Sender Lindenau.“
Der Fahrstuhl bleibt stecken | Zwei Erfinder hatten vier Stunden Zeit, sich kennenzulernen.
`);

const titleOf = (setting: Setting, position: number): Entry => {
  const day = airTimeOf(setting, table, position);
  // Counts days since 1970, so an event stays with its date while the positions move on. With
  // these 17 events, day 20000 leaves the remainder 8 and gets the ninth, the comet.
  const [title, text] = events[Math.floor(day / DAY) % events.length] ?? ['', ''];
  // The fixed zone keeps the date in the title independent of the computer's own zone.
  const date = DateTime.fromMillis(day, { zone: 'Europe/Berlin' }).toFormat('dd.MM.yyyy');
  return [`${date}: ${title}`, text];
};

export interface Calendar extends Programme {
  find: (uuid: string) => CDSDocument | undefined;
}

/** A programme with a thousand episodes, which are built only when requested. */
export const buildCalendar = (setting: Setting): Calendar => {
  const build = (position: number): CDSDocument =>
    buildEpisode(setting, table, { entry: titleOf(setting, position), position });
  const positions = Array.from({ length: LENGTH }, (_day, position) => position);
  let episodes: CDSDocument[] | undefined;
  let ids: Map<string, number> | undefined;
  return {
    key: table.key,
    document: buildProgramme(setting, table, build(0)),
    trailers: [],
    // A getter, so that creating the calendar doesn't build the list. Spreading the calendar into
    // another object would read it and build all thousand.
    get episodes() {
      episodes ??= positions.map(build);
      return episodes;
    },
    find: (uuid) => {
      // The index needs only titles and ids, not whole documents. The ids must be derived just as
      // buildEpisode does it, or listed episodes can't be found.
      ids ??= new Map(
        positions.map((position) => [
          episodeIdOf(setting, table, titleOf(setting, position)[0]),
          position,
        ]),
      );
      const position = ids.get(uuid);
      // Compared with undefined, because position 0 is a valid episode.
      return position === undefined ? undefined : build(position);
    },
  };
};
