/*
 * Renders ShownotesWithReadMore and checks which words its cut text keeps. A replaced offsetHeight
 * computes each element's height from its text, which drives the component's measuring loop as a
 * browser would. The line width is a variable shared by the whole module, so a test that changes
 * it has to put it back.
 */
import { act, render, screen } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { store } from '@/store/store';
import { setTextFactor } from '@/store/slices/globalSettingsSlice';
import { ShownotesWithReadMore } from './ShownotesWithReadMore';

/**
 * The component divides the measured height by its own line height and rounds, so this has to
 * match the style's line height at text factor 1.
 */
const LINE_HEIGHT = 22;
let charactersPerLine = 20;

/** Simulates a browser's line breaks, because the test environment has no layout. */
const countLines = (text: string): number =>
  text.split('\n').reduce((lines, paragraph) => {
    let length = 0;
    let count = 1;
    for (const word of paragraph.split(' ')) {
      if (length > 0 && length + 1 + word.length > charactersPerLine) {
        count += 1;
        length = 0;
      }
      length += (length > 0 ? 1 : 0) + word.length;
    }
    return lines + count;
  }, 0);

beforeAll(() => {
  // Without configurable, the property could not be removed again in afterAll.
  Object.defineProperty(HTMLElement.prototype, 'offsetHeight', {
    configurable: true,
    get(this: HTMLElement) {
      return countLines(this.textContent) * LINE_HEIGHT;
    },
  });
});
afterAll(() => {
  Reflect.deleteProperty(HTMLElement.prototype, 'offsetHeight');
});

const setIsExpandable = jest.fn();
const draw = (htmlBody: string, isShowFullBody = false) => (
  <ShownotesWithReadMore
    htmlBody={htmlBody}
    isShowFullBody={isShowFullBody}
    setIsExpandable={setIsExpandable}
  />
);

// An undefined third value means that the text stays as it is. In the second case twelve words
// fit, up to "die"; that one is dropped as the last, then the short "um" and "es", which leaves
// nine words and room for the label.
test.each([
  ['a text that fits stays whole', 'Eins zwei drei vier fünf sechs', undefined, false],
  [
    'a longer one ends within the third line, without its last word and two short ones',
    'Eins zwei drei vier fünf sechs sieben Heute geht es um die Wurst und vieles andere mehr',
    'Eins zwei drei vier fünf sechs sieben Heute geht...\u00A0Mehr',
    true,
  ],
  [
    'a long word before the last one stays',
    'Eins zwei drei vier fünf sechs sieben Am Ende heute so wichtige Dinge',
    'Eins zwei drei vier fünf sechs sieben Am Ende heute...\u00A0Mehr',
    true,
  ],
  [
    'a short third line loses no words of the second',
    'Eins zwei drei vier<br>fünf so da<br>Ende<br>Danach kommt noch einiges',
    'Eins zwei drei vier\nfünf so da...\u00A0Mehr',
    true,
  ],
  [
    'with its looks, without its last comma',
    '<h1>Sieben Worte\n</h1>Ein <b>fettes</b> Wort, und dann, nachdem alles gesagt ist, noch viele',
    'Sieben Worte\nEin fettes Wort, und dann...\u00A0Mehr',
    true,
  ],
  [
    'after a word that fills its line, the label may take the next one',
    'Leise<br>Treppenhausmusik<br>hallt<br>noch lange nach',
    'Leise\nTreppenhausmusik... Mehr',
    true,
  ],
])('%s', (_case, html, folded, isExpandable) => {
  const { container } = render(draw(html), { wrapper: Frame });
  expect(container.textContent).toBe(folded ?? html);
  expect(setIsExpandable).toHaveBeenLastCalledWith(isExpandable);
});

test('unfolds, takes another text, and folds anew when its size changes', () => {
  const long = 'Eins zwei drei vier fünf sechs sieben acht neun zehn elf zwölf dreizehn';
  const { container, rerender } = render(draw(long, true), { wrapper: Frame });
  expect(container.textContent).toBe(long);
  rerender(draw('Kurz'));
  expect(container.textContent).toBe('Kurz');
  rerender(draw(long));
  expect(screen.getByText('Mehr')).toBeTruthy();

  // At 40 characters the text needs two lines and fits whole. React doesn't notice this variable;
  // the new text factor changes the line height, and that starts the fold again.
  charactersPerLine = 40;
  act(() => void store.dispatch(setTextFactor(1.5)));
  expect(container.textContent).toBe(long);
  act(() => void store.dispatch(setTextFactor(1)));
  charactersPerLine = 20;
});
