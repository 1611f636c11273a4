/*
 * Checks the pure helpers of the slides with tables of inputs and results: durations,
 * screen-reader labels, the scroll thumb and the fade of a long text.
 */
import { type StorySlide } from '@/api/storySlides';
import { getFadeRange, getScrollBar } from './scrollBar';
import { getMillisecondsDuration } from './slideDuration';
import { getSlideLabel } from './slideLabel';

// One part or five have no matching units and fall back to 15 seconds. Unreadable digits give NaN,
// which toBe treats as equal to itself.
test.each([
  ['0:45', 45_000],
  ['1:00:00', 3_600_000],
  ['1:00:00:00', 86_400_000],
  ['', 15_000],
  ['7', 15_000],
  ['1:2:3:4:5', 15_000],
  ['0:00', 0],
  ['1:xx', Number.NaN],
])('a medium of %p takes %p ms', (text, expected) =>
  expect(getMillisecondsDuration(text)).toBe(expected),
);

test.each<[Partial<StorySlide>, string]>([
  [
    { media: { id: 'm', mediaType: 'image', altText: 'Ein Laib' } },
    'Element 2 von 4. Bild: Ein Laib. Inhalt: Brot & Salz. . . Doppelklick um fortzufahren',
  ],
  [
    { media: { id: 'm', mediaType: 'audio' }, cta: { paragraphAttributes: { linkText: 'Los' } } },
    'Element 2 von 4. Bild: . Inhalt: Brot & Salz. Weiterführender Link: Los. Enthält audio. Doppelklick um fortzufahren',
  ],
])('a screen reader says of %j: %s', (fields, expected) => {
  // The fields of the row come last, so that their media replaces the bare one. The entity in the
  // text must arrive decoded.
  const slide = { id: 'm', media: { id: 'm' }, a11yBodyContent: 'Brot &amp; Salz', ...fields };
  expect(getSlideLabel(slide, 1, 4)).toBe(expected);
});

test('the thumb reaches both ends of its track', () => {
  const { track, thumb, multiplier } = getScrollBar({
    view: 400,
    content: 700,
    heightReducer: 100,
  });
  // The track is 400 - 100 = 300 and the whole 700 - 100 = 600, so the factor is 0.5 and the thumb
  // 150.
  expect([track, thumb]).toEqual([300, 150]);
  expect(300 * multiplier + thumb).toBe(track);
  expect(getScrollBar({ view: 80, content: 90, heightReducer: 100 }).track).toBe(0);
});

// With 30 to scroll, 30 - 50 is negative, so the start stays at 0.8. With 0.5, the end moves up to
// 0.8 + 0.2 = 1.
test.each([
  [200, [150, 200]],
  [30, [0.8, 30]],
  [0.5, [0.8, 1]],
])('with %d to scroll the fade goes over %j', (way, range) =>
  expect(getFadeRange({ view: 400, content: 400 + way })).toEqual(range),
);
