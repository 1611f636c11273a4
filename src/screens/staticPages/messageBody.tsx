/*
 * Turns a document's paragraphs into React elements, choosing the block by paragraph type. Each
 * paragraph is rendered together with its predecessor in the source list, since the gap above a
 * copy text depends on it; the nulls of paragraphs without a block are filtered out only
 * afterwards. Without an article or a message body the result is undefined, not an empty list.
 */
import { type ReactNode } from 'react';
import { type CDSDocument, type CDSParagraph, CDSParagraphTypesEnum } from '@/api/model';
import { toItems, toText } from '@/api/paragraphs';
import { MessageBodyCitation } from './MessageBodyCitation';
import { MessageBodyHtml } from './MessageBodyHtml';
import { MessageBodyLink } from './MessageBodyLink';
import { MessageBodyOrderedList, MessageBodyUnorderedList } from './MessageBodyList';
import { MessageBodyCopyText, MessageBodyHeadline } from './MessageBodyText';

const { Citation, Copytext, Headline, Html, Interview, Link, OrderedList, UnorderedList } =
  CDSParagraphTypesEnum;

/** These blocks have their own space below, so the next text needs none. */
const leavesGap = (previous?: CDSParagraph): boolean =>
  previous?.paragraphType === Headline || previous?.paragraphType === Copytext;

/**
 * The first paragraph has no predecessor, so a copy text there gets its top margin.
 */
const renderParagraph = (paragraph: CDSParagraph, previous?: CDSParagraph): ReactNode => {
  // The default lets a link without attributes read linkText as undefined instead of throwing.
  const { paragraphType, paragraphValue, paragraphAttributes = {} } = paragraph;
  const linked = paragraph.paragraphValueLinks;
  switch (paragraphType) {
    case Headline:
    case Interview:
      // Only a missing linked text falls back to the plain one: an empty linked text leaves the
      // headline empty.
      return <MessageBodyHeadline paragraphValue={toText(linked ?? paragraphValue)} />;
    case Copytext:
      // Here an empty linked text falls back too: '' with the plain value 'Text' shows 'Text'.
      return (
        <MessageBodyCopyText
          paragraphValue={toText(linked) || toText(paragraphValue)}
          marginTop={!leavesGap(previous)}
        />
      );
    case Citation:
      return (
        <MessageBodyCitation
          paragraphValue={toText(paragraphValue)}
          citationAttributes={paragraphAttributes}
        />
      );
    case Html: {
      // Trimmed first, so that a value of ' ' counts as empty and gives no block.
      const html = toText(paragraphValue).trim();
      return html ? <MessageBodyHtml paragraphValue={html} /> : null;
    }
    case UnorderedList:
      return <MessageBodyUnorderedList paragraphValue={toItems(linked ?? paragraphValue)} />;
    case OrderedList:
      return <MessageBodyOrderedList paragraphValue={toItems(linked ?? paragraphValue)} />;
    case Link:
      // Without a word there is nothing to press.
      return paragraphAttributes.linkText ? (
        <MessageBodyLink paragraphAttributes={paragraphAttributes} />
      ) : null;
    default:
      return null;
  }
};

/** The blocks of a document. Unsupported kinds of paragraphs are left out. */
export const getDocumentBody = ({ article }: { article: CDSDocument['detail'] }) =>
  article?.messageBody
    ?.map((paragraph, index, all) => renderParagraph(paragraph, all[index - 1]))
    .filter((block) => block !== null);
