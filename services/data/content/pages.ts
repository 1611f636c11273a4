/*
 * Builds the fixed pages of a station as a Map from editorial id to document, so that a request
 * can be answered by one lookup. The privacy page and the imprint read the same for every station;
 * the station's wording goes into the accessibility statement, and buildForms adds its own
 * entries.
 */
import type { CDSDocument, CDSParagraph } from '../../../src/api/model';
import { idOf } from '../ids';
import { wordingOf } from '../wording';
import { accessibilityStatement } from './accessibilityStatement';
import { buildForms } from './forms';

/**
 * Returns a key and value pair that the Map constructor takes as it is. The id serves three times,
 * as map key, as input of the uuid and as file name in the share link, so renaming a page changes
 * all three.
 */
const page = (id: string, title: string, messageBody: CDSParagraph[]): [string, CDSDocument] => [
  id,
  {
    uuid: idOf('page', id),
    mediaType: 'special',
    title,
    shareLink: `https://www.funkhaus.example/${id}.html`,
    detail: { messageBody },
  },
];

const headline = (paragraphValue: string): CDSParagraph => ({
  paragraphType: 'headline',
  paragraphValue,
});
const text = (paragraphValue: string): CDSParagraph => ({
  paragraphType: 'copytext',
  paragraphValue,
});

/** Pages that the settings and the messenger request by their editorial ids. */
export const buildPages = (station: string): Map<string, CDSDocument> => {
  const word = wordingOf(station);
  // With equal ids the later pair wins in a Map, so a form from buildForms that reused a page's id
  // would replace that page.
  return new Map([
    page('datenschutz102', 'Datenschutz', [
      headline('Was diese App speichert'),
      text(
        'Merkliste, Verlauf und Einstellungen bleiben auf dem Gerät. Wir sehen sie nicht und geben sie niemandem weiter.',
      ),
      headline('Nutzungsdaten'),
      text(
        'Damit wir wissen, welche Sendungen gehört werden, zählen wir Aufrufe, ohne Namen. In den Einstellungen lässt sich das jederzeit abschalten.',
      ),
      {
        paragraphType: 'unorderedList',
        paragraphValue: ['keine Werbung', 'keine Profile', 'kein Verkauf von Daten'],
      },
      {
        paragraphType: 'link',
        paragraphValue: '',
        paragraphAttributes: {
          linkText: 'Ausführliche Erklärung',
          webUrl: 'https://www.funkhaus.example/datenschutz.html',
        },
      },
    ]),
    page('app-barrierefreiheit-100', 'Barrierefreiheit', accessibilityStatement(word)),
    page('qrx-impressum100', 'Impressum', [
      headline('Funkhaus am Kanal'),
      text('Funkhaus am Kanal, Anstalt des öffentlichen Rechts, Uferstraße 1, 40999 Lindenau'),
      {
        paragraphType: 'citation',
        paragraphValue: 'Radio ist das Kino im Kopf.',
        paragraphAttributes: { citationAuthor: 'Ein Hörer aus Marienau' },
      },
    ]),
    ...buildForms(station),
  ]);
};
