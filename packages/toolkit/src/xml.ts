import { Parser } from 'htmlparser2';

export type XmlElement = {
  name: string;
  attributes: Readonly<Record<string, string>>;
  text: string;
  children: XmlElement[];
  /** It has a closing tag, which is missing if the document breaks off within the element. */
  isClosed: boolean;
};

const createElement = (name: string, attributes: XmlElement['attributes'] = {}): XmlElement => ({
  name,
  attributes,
  text: '',
  children: [],
  isClosed: false,
});

/**
 * Reads a document, and returns an element without a name that holds the outermost ones. If the
 * document is broken, they are what comes before the error.
 */
export const readXml = (xml: string): XmlElement => {
  const root = createElement('');
  const open = [root];
  const parser = new Parser(
    {
      onopentag: (name, attributes) => {
        const element = createElement(name, attributes);
        open.at(-1)?.children.push(element);
        open.push(element);
      },
      ontext: (text) => {
        const element = open.at(-1);
        if (element) element.text += text;
      },
      onclosetag: (_name, isImplied) => {
        const element = open.pop();
        if (element) element.isClosed = !isImplied;
      },
    },
    { xmlMode: true },
  );
  parser.end(xml);
  return root;
};

export const findChild = ({ children }: XmlElement, name: string): XmlElement | undefined =>
  children.find((child) => child.name === name);

export const findChildren = ({ children }: XmlElement, name: string): XmlElement[] =>
  children.filter((child) => child.name === name);
