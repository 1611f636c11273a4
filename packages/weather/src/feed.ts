/*
 * Turns the XML text of the warning feed into plain objects. The text becomes a tree, the tree is
 * checked for completeness, and only then are the maps and properties below `transmission` and
 * `data` copied. A missing part throws instead of giving an empty result.
 */
import { findChild, findChildren, readXml, type XmlElement } from '@radio/toolkit/xml';

export interface ZeitblickPropertyInterface {
  name: string;
  text?: string;
}

/** A category and the number of its warnings. */
export type WarningItemsInterface = ZeitblickPropertyInterface;

export interface ZeitblickMapInterface {
  name: string;
  item?: WarningItemsInterface[];
}

export interface ZeitblickResponseInterface {
  transmission: {
    data: { map: ZeitblickMapInterface[]; property: ZeitblickPropertyInterface[] };
  };
}

const getChild = (element: XmlElement, name: string): XmlElement => {
  const found = findChild(element, name);
  if (!found) throw new Error(`No ${name} in the document`);
  return found;
};

const readProperty = ({ attributes, text }: XmlElement): ZeitblickPropertyInterface => ({
  name: attributes.name ?? '',
  text: text.trim() || undefined,
});

const readMap = (element: XmlElement): ZeitblickMapInterface => {
  // Without items `item` stays undefined, so a later search for counts finds none.
  const items = findChildren(element, 'item');
  return {
    name: element.attributes.name ?? '',
    item: items.length > 0 ? items.map(readProperty) : undefined,
  };
};

/** Only an empty element needs no closing tag: "<map/>". */
const isWhole = ({ isClosed, text, children }: XmlElement): boolean =>
  (isClosed || (text === '' && children.length === 0)) && children.every(isWhole);

/** Reads the feed; throws if it is invalid or incomplete. */
export const parseFeed = (xml: string): ZeitblickResponseInterface => {
  const document = readXml(xml);
  // Comes before any reading, since a feed that breaks off could otherwise pass with some warnings
  // lost.
  if (!document.children.every(isWhole)) throw new Error('The document is not complete');
  const data = getChild(getChild(document, 'transmission'), 'data');
  // These two calls matter only for their exceptions: a feed without a map or property must not
  // look like one without warnings.
  getChild(data, 'map');
  getChild(data, 'property');
  return {
    transmission: {
      data: {
        map: findChildren(data, 'map').map(readMap),
        property: findChildren(data, 'property').map(readProperty),
      },
    },
  };
};
