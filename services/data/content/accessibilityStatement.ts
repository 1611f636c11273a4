/*
 * Builds the paragraphs of a German demo page about accessibility, in the order in which they are
 * listed. The caller's word function receives the texts with a bracketed pair, which holds an
 * informal and a formal wording; the other texts are fixed. Where a text contains a link,
 * paragraphValue holds the plain version and paragraphValueLinks the same words with anchors, so
 * both must be edited together. In the ordered list, the two arrays have the same items in the
 * same order. The picture is named by an id, while the embedded contents are inserted as HTML.
 */
import type { CDSParagraph } from '../../../src/api/model';
import { idOf } from '../ids';
import { contrastTable, districtMap, electionMonitor } from './embedded';

/**
 * Used in the plain texts, in the visible link text and as the mailto target, so that they can't
 * drift apart. The ending .example is reserved, so the address can't belong to a real mailbox.
 */
const MAIL = 'barrierefrei@funkhaus.example';

/** This legal page contains every kind of paragraph that the editors can write. */
export const accessibilityStatement = (word: (text: string) => string): CDSParagraph[] => [
  { paragraphType: 'headline', paragraphValue: 'Eine App für alle Ohren' },
  {
    paragraphType: 'copytext',
    paragraphValue:
      'Alle Bereiche lassen sich mit Screenreader, Tastatur und großer Schrift bedienen. Wo das noch hakt, arbeiten wir daran.',
  },
  {
    paragraphType: 'copytext',
    paragraphValue: word(`[Stößt du|Stoßen Sie] auf eine Hürde? Wir lesen jede Nachricht.`),
    paragraphValueLinks: word(
      `[Stößt du|Stoßen Sie] auf eine Hürde? <a href="mailto:${MAIL}">Wir lesen jede Nachricht.</a>`,
    ),
  },
  // This picture is shown only on the website.
  { paragraphType: 'media', paragraphValue: idOf('page', 'barrierefreiheit', 'bild') },
  { paragraphType: 'headline', paragraphValue: 'Was schon geht' },
  {
    paragraphType: 'unorderedList',
    paragraphValue: [
      'Schrift in drei Größen, auf jeder Seite',
      'Untertitel zu unseren Videos',
      'Ruhige Bilder, wenn das Gerät weniger Bewegung wünscht',
    ],
  },
  {
    paragraphType: 'citation',
    paragraphValue: 'Seit die App mit mir spricht, suche ich nicht mehr. Ich höre.',
    paragraphAttributes: { citationAuthor: 'Eine Hörerin aus Marienau' },
  },
  { paragraphType: 'interview', paragraphValue: 'Wie prüfen Sie das?' },
  {
    paragraphType: 'copytext',
    paragraphValue:
      'Mit Menschen, die jeden Tag so hören und lesen. Vor jeder neuen Ausgabe gehen sie diesen Weg:',
  },
  {
    paragraphType: 'orderedList',
    paragraphValue: [
      'Livestream starten, ohne hinzusehen',
      'Eine Sendung suchen und abonnieren',
      `Der Redaktion schreiben: ${MAIL}`,
    ],
    paragraphValueLinks: [
      'Livestream starten, ohne hinzusehen',
      'Eine Sendung suchen und abonnieren',
      `Der Redaktion schreiben: <a href="mailto:${MAIL}">${MAIL}</a>`,
    ],
  },
  { paragraphType: 'citation', paragraphValue: 'Barrierefrei heißt: Es geht auch ohne uns.' },
  { paragraphType: 'headline', paragraphValue: 'Eingebettete Inhalte' },
  {
    paragraphType: 'copytext',
    paragraphValue:
      'Auch Tabellen, Karten und der Wahlmonitor in unseren Texten sollen lesbar sein. So sehen sie aus:',
  },
  { paragraphType: 'html', paragraphValue: contrastTable },
  { paragraphType: 'html', paragraphValue: electionMonitor },
  { paragraphType: 'html', paragraphValue: districtMap },
  {
    paragraphType: 'link',
    paragraphValue: '',
    paragraphAttributes: {
      linkText: 'Vollständige Erklärung im Netz',
      webUrl: 'https://www.funkhaus.example/barrierefreiheit.html',
    },
  },
];
