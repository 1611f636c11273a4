import { Parser } from 'htmlparser2';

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

interface Node {
  tag: string;
  name: string;
  text: string;
  children: Node[];
}

const createNode = (tag: string, name = ''): Node => ({ tag, name, text: '', children: [] });

/** Throws if the feed is incomplete, which means that its first element is never closed. */
const readTree = (xml: string): Node => {
  const top = createNode('');
  const open = [top];
  let isWhole = false;
  const parser = new Parser(
    {
      onopentag: (tag, { name }) => {
        const node = createNode(tag, name);
        open.at(-1)?.children.push(node);
        open.push(node);
      },
      ontext: (text) => {
        const node = open.at(-1);
        if (node) node.text += text;
      },
      onclosetag: (_tag, isImplied) => {
        open.pop();
        if (open.length === 1) isWhole = !isImplied;
      },
    },
    { xmlMode: true },
  );
  parser.end(xml);
  if (!isWhole) throw new Error('The document is not complete');
  return top;
};

const findChild = ({ children }: Node, tag: string): Node => {
  const found = children.find((child) => child.tag === tag);
  if (!found) throw new Error(`No ${tag} in the document`);
  return found;
};

const findChildren = ({ children }: Node, tag: string): Node[] =>
  children.filter((child) => child.tag === tag);

const readProperty = ({ name, text }: Node): ZeitblickPropertyInterface => ({
  name,
  text: text.trim() || undefined,
});

const readMap = (node: Node): ZeitblickMapInterface => {
  const items = findChildren(node, 'item');
  return { name: node.name, item: items.length > 0 ? items.map(readProperty) : undefined };
};

/** Reads the feed; throws if it is invalid. */
export const parseFeed = (xml: string): ZeitblickResponseInterface => {
  const data = findChild(findChild(readTree(xml), 'transmission'), 'data');
  findChild(data, 'map');
  findChild(data, 'property');
  return {
    transmission: {
      data: {
        map: findChildren(data, 'map').map(readMap),
        property: findChildren(data, 'property').map(readProperty),
      },
    },
  };
};
