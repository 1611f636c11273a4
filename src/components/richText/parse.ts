import { decodeCharacters } from '@radio/toolkit';
import { type Handler, Parser } from 'htmlparser2';
import { type Run, type RunLink } from './runs';
import { RunWriter, type Style } from './runWriter';
import { codeTags, tags } from './tags';
import { getSeconds } from './timeStamps';

/** Of an item in a list within a list; spaces of this kind also stay at the start of a line. */
const INDENT = '\u00A0'.repeat(4);

const isCell = (name: string): boolean => name === 'td' || name === 'th';

type Attributes = Record<string, string>;
type Element = Style & { name: string; items: number };

/** Values of `rel` that describe a web address. Any other value is the uuid of a document. */
const relations = new Set(
  `alternate author bookmark external help license me next nofollow noopener noreferrer opener prev
  privacy-policy search sponsored tag terms-of-service ugc`.split(/\s+/),
);

/** Texts come from outside, so only these kinds of address are allowed. */
const getLink = ({ href = '', rel = '' }: Attributes): RunLink | undefined => {
  const address = /^(?:https?:\/\/|mailto:|tel:)\S/i.test(href.trim()) ? href.trim() : undefined;
  const uuid = rel.split(/\s+/).find((word) => word && !relations.has(word.toLowerCase()));
  if (uuid) return { kind: 'document', uuid, ...(address ? { address } : null) };
  return address ? { kind: 'address', address } : undefined;
};

const toCharacters = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const COMMENT = String.raw`<!--(?:[\s\S]*?-->)?`;
const DATA = String.raw`<!\[CDATA\[([\s\S]*?)\]\]>`;
/** "<b", "</b", "<o:p"; not the beginning of "<studio@funk.example>" or "<https://funk.example>" */
const TAG_START = String.raw`(?:[!?/]|[a-z][\w-]*(?::\w+)?(?=[\s/>]))`;
const TAG_REST = String.raw`(?:[^<>"']|"[^"]*"|'[^']*')*>`;
const notText = new RegExp(`${COMMENT}|${DATA}|<(?!${TAG_START}${TAG_REST})`, 'gi');

/**
 * Removes comments, and escapes every "<" that begins no complete tag: a parser would treat the
 * words after it as part of a tag.
 */
const clean = (html: string): string =>
  html
    .replace(/\r\n?/g, '\n')
    // A parser would read "&copy=1" in a web address as "©=1".
    .replace(/&(?=\w+=)/g, '&amp;')
    .replace(notText, (match, data?: string) =>
      match.startsWith('<!--') ? '' : toCharacters(data ?? match),
    );

const finish = (runs: readonly Run[]): Run[] =>
  runs.map(({ link, ...run }, index) => {
    // Some texts have been escaped twice.
    const text = decodeCharacters(index === runs.length - 1 ? run.text.trimEnd() : run.text);
    if (link?.kind !== 'time') return { ...run, text, ...(link ? { link } : null) };
    const seconds = getSeconds(text);
    return { ...run, text, ...(seconds === undefined ? null : { link: { ...link, seconds } }) };
  });

/** Reads a text with markup. All words are kept, but no markup leaves this function. */
export const parseRichText = (html: string): Run[] => {
  const writer = new RunWriter();
  const open: Element[] = [{ name: '', look: {}, items: 0 }];
  const getInner = (): Element => open.at(-1) as Element;

  const startItem = (): void => {
    const lists = open.filter(({ name }) => name === 'ol' || name === 'ul');
    const list = lists.at(-1);
    if (list) list.items += 1;
    const indent = INDENT.repeat(Math.max(0, lists.length - 1));
    writer.startItem(indent + (list?.name === 'ol' ? `${list.items}. ` : '- '));
  };

  const separate = (breaks = 0): void => {
    // Paragraphs in a list or table get only a single line break, so that it stays together.
    const isInItem = open.some((element) => element.name === 'li' || isCell(element.name));
    if (breaks > 0) writer.separate(isInItem ? 1 : breaks);
  };

  const handler: Partial<Handler> = {
    onopentag: (name, attributes) => {
      // A link can't contain another one: the end of the first one is missing.
      if (name === 'a') open.forEach((element) => delete element.link);
      const { look, link } = getInner();
      separate(tags[name]?.breaks);
      if (name === 'br') writer.break({ look, link });
      if (name === 'li') startItem();
      if (name === 'tr') writer.startRow();
      if (isCell(name)) writer.startCell();
      const own = name === 'a' ? getLink(attributes) : undefined;
      const time: RunLink | undefined = name === 'time' ? { kind: 'time', seconds: 0 } : undefined;
      open.push({
        name,
        look: { ...look, ...tags[name]?.look },
        link: link ?? own ?? time,
        items: 0,
      });
    },
    ontext: (text) => {
      const element = getInner();
      const isLayout = element.name === 'tr' && !text.trim();
      if (!isLayout && !codeTags.includes(element.name)) writer.write(text, element);
    },
    onclosetag: (name) => {
      open.pop();
      if (name === 'li' || isCell(name)) writer.endItem();
      separate(tags[name]?.breaksAfter ?? tags[name]?.breaks);
    },
  };
  // An empty "<script/>" would otherwise take all the text behind it.
  new Parser(handler, { recognizeSelfClosing: true }).end(clean(html));
  return finish(writer.runs);
};
