/*
 * Renders texts into a DOM and reads the computed style, to check which font face and weight
 * arrive there. It covers the branch for platforms other than iOS, in which heavy weights are
 * adapted.
 */
import { render } from '@testing-library/react';
import { type ReactElement } from 'react';
import { CustomText } from './CustomText';

const styleOf = (text: ReactElement) => {
  const element = render(text).container.firstElementChild;
  return element ? getComputedStyle(element) : undefined;
};

const plain = 'TheSansC5-5_Plain';
const bold = 'TheSansC5-7_Bold';
const extraBold = 'TheSansC5-8_ExtraBold';

describe('CustomText', () => {
  // A single style object has its family looked up in the theme: 'Arial' matches no role, so
  // `plain` replaces it, even in a bold text. A family in a list is not looked up and simply
  // overrides the one before it.
  it.each<[string, ReactElement, string]>([
    ['without a type', <CustomText key="" />, plain],
    ['by type', <CustomText key="" type="bold" />, bold],
    [
      'by the family of its style',
      <CustomText.Bold key="" style={{ fontFamily: extraBold }} />,
      extraBold,
    ],
    [
      'for a family that the theme lacks',
      <CustomText.Bold key="" style={{ fontFamily: 'Arial' }} />,
      plain,
    ],
    [
      'by a family within a list',
      <CustomText key="" style={[{ margin: 1 }, { fontFamily: extraBold }]} />,
      extraBold,
    ],
  ])('finds the face %s', (_case, text, family) => {
    expect(styleOf(text)?.fontFamily).toBe(family);
  });

  // Weights above 500 become 700. 'bold' parses to NaN, which is not above 500, so it passes
  // unchanged.
  it.each([
    ['600', '700'],
    ['500', '500'],
    ['bold', 'bold'],
  ] as const)(
    'draws the weight %s as %s and leaves the style as it was',
    (fontWeight, expected) => {
      const style = { fontWeight };
      expect(styleOf(<CustomText style={style} />)?.fontWeight).toBe(expected);
      expect(styleOf(<CustomText style={[null, style]} />)?.fontWeight).toBe(expected);
      // Adapted styles are cached by the source object, so changing that object would affect every
      // text that shares it.
      expect(style).toEqual({ fontWeight });
    },
  );
});
