/*
 * Checks which family and weight a text gets when the platform is iOS, where a weight from the
 * text's type comes last in the style list and wins.
 */
import { StyleSheet } from 'react-native';
import { stylebase } from '@/theme/stylebase';
import { CustomTextBuilder, type CustomTextProps, type CustomTextType } from './CustomText';

// Jest lifts this above the imports. It has to be in place by then, as `CustomText` reads the
// platform once, while it loads.
jest.mock('react-native-web/dist/exports/Platform', () => ({
  __esModule: true,
  default: { OS: 'ios', select: ({ ios }: { ios?: unknown }) => ios },
}));

const { plain, bold, extraBold } = stylebase.fonts.families;

/**
 * The builder uses no hooks, so it can be called as a function and its style read without
 * rendering.
 */
const draw = (style: CustomTextProps['style'], type?: string) => {
  const { props } = CustomTextBuilder({ style }, type as CustomTextType);
  const { fontFamily, fontWeight } = StyleSheet.flatten((props as CustomTextProps).style);
  return [fontFamily, fontWeight];
};

// Only a family in a plain style object changes the type. Within a list it is drawn but not looked
// up, so the last case keeps 500, the weight of `plain`.
test.each<[string, Parameters<typeof draw>, string, string]>([
  ['without a type', [undefined], plain, '500'],
  ['of an unknown type', [undefined, 'light'], plain, '500'],
  ['with a weight of its own', [{ fontWeight: '300' }, 'bold'], bold, '700'],
  ['that names its family', [{ fontFamily: extraBold }, 'bold'], extraBold, '800'],
  ['with a family in a list', [[{ fontFamily: extraBold }], 'plain'], extraBold, '500'],
])('on iPhones a text %s has the weight of its type', (_case, input, family, weight) => {
  expect(draw(...input)).toEqual([family, weight]);
});
