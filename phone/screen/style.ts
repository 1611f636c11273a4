/*
 * Translates the style properties of the app's views into CSS and tells which views form a layer
 * of their own. The central function goes through the known names in one fixed order and calls the
 * setter of each that has a value. The setters write into one shared object, so a later one can
 * replace what an earlier one has written. Properties without a setter don't reach the CSS.
 */
import { isIos, type Props } from './base';

export const toColor = (value: unknown): string => {
  if (typeof value !== 'number') return typeof value === 'string' ? value : 'transparent';
  // Colours can come as signed numbers. The shift makes them unsigned: -65536 is 0xffff0000 and
  // gives rgba(255, 0, 0, 1.000).
  const argb = value >>> 0;
  return `rgba(${(argb >> 16) & 255}, ${(argb >> 8) & 255}, ${argb & 255}, ${((argb >>> 24) / 255).toFixed(3)})`;
};

/**
 * Numbers are pixels; strings such as 50% or auto stay as they are.
 */
const length = (value: unknown): string =>
  typeof value === 'number' ? `${value}px` : String(value);
const plain = (value: unknown): string => String(value);

const LENGTHS = [
  'width',
  'height',
  'minWidth',
  'minHeight',
  'maxWidth',
  'maxHeight',
  'top',
  'right',
  'bottom',
  'left',
  'margin',
  'marginTop',
  'marginRight',
  'marginBottom',
  'marginLeft',
  'padding',
  'paddingTop',
  'paddingRight',
  'paddingBottom',
  'paddingLeft',
  'borderWidth',
  'borderTopWidth',
  'borderRightWidth',
  'borderBottomWidth',
  'borderLeftWidth',
  'borderRadius',
  'borderTopLeftRadius',
  'borderTopRightRadius',
  'borderBottomLeftRadius',
  'borderBottomRightRadius',
  'gap',
  'rowGap',
  'columnGap',
  'fontSize',
  'lineHeight',
  'letterSpacing',
  'flexBasis',
];
const COLORS = [
  'backgroundColor',
  'color',
  'borderColor',
  'borderTopColor',
  'borderRightColor',
  'borderBottomColor',
  'borderLeftColor',
];
const PLAIN = [
  'flexDirection',
  'flexWrap',
  'flexGrow',
  'flexShrink',
  'justifyContent',
  'alignItems',
  'alignSelf',
  'alignContent',
  'position',
  'display',
  'overflow',
  'zIndex',
  'aspectRatio',
  'textAlign',
  'textDecorationLine',
  'textTransform',
  'fontStyle',
  'fontWeight',
  'direction',
];

/**
 * Each setter writes into the object instead of returning a value, because some write a property
 * of another name and some write nothing.
 */
const OTHERS: Record<string, (css: Props, value: any) => void> = {
  opacity: (css, value) => {
    css.opacity = plain(value);
    // iPhones pass touches through what can't be seen.
    if (value < 0.01 && isIos()) css.pointerEvents = 'none';
  },
  flex: (css, value) => {
    // A flex of 2 becomes 2 1 0%, 0 keeps the view at its own size, and a negative value lets it
    // shrink but not grow.
    if (value > 0) css.flex = `${value} 1 0%`;
    else css.flex = value === 0 ? '0 0 auto' : '0 1 auto';
  },
  marginHorizontal: (css, value) => void (css.marginInline = length(value)),
  marginVertical: (css, value) => void (css.marginBlock = length(value)),
  marginStart: (css, value) => void (css.marginInlineStart = length(value)),
  marginEnd: (css, value) => void (css.marginInlineEnd = length(value)),
  paddingHorizontal: (css, value) => void (css.paddingInline = length(value)),
  paddingVertical: (css, value) => void (css.paddingBlock = length(value)),
  paddingStart: (css, value) => void (css.paddingInlineStart = length(value)),
  paddingEnd: (css, value) => void (css.paddingInlineEnd = length(value)),
  start: (css, value) => void (css.insetInlineStart = length(value)),
  end: (css, value) => void (css.insetInlineEnd = length(value)),
  inset: (css, value) => void (css.inset = length(value)),
  fontFamily: (css, value) => void (css.fontFamily = `"${value}", Roboto, sans-serif`),
  transform: (css, value) => void (css.transform = toTransform(value)),
  transformOrigin: (css, value) =>
    void (css.transformOrigin = Array.isArray(value) ? value.map(length).join(' ') : value),
  pointerEvents: (css, value) => {
    // The values box-none and box-only don't exist in CSS, so they set nothing here. Nothing is
    // set back either, so an invisible view on an iPhone keeps the none from its opacity.
    if (value === 'none') css.pointerEvents = 'none';
  },
  elevation: (css, value) => {
    if (!value || isIos()) return;
    // An elevation of 4 gives a shadow 2px down and 4px soft.
    css.boxShadow = `0 ${value / 2}px ${value}px rgba(0,0,0,.3)`;
  },
};

const toTransform = (value: unknown): string => {
  if (!Array.isArray(value)) return 'none';
  // A flat list of numbers is a whole matrix, not a list of steps.
  if (typeof value[0] === 'number') return `matrix3d(${value.join(',')})`;
  return value
    .flatMap((step: Props) =>
      Object.entries(step).map(([name, amount]) => {
        if (name === 'matrix') return `matrix3d(${(amount as number[]).join(',')})`;
        if (name === 'perspective') return `perspective(${amount}px)`;
        // Only distances get a unit: translateX with 10 becomes translateX(10px), while scale with
        // 2 stays scale(2) and an angle such as 45deg passes as text.
        const isLength = name.startsWith('translate');
        const text = Array.isArray(amount)
          ? amount.map(length).join(',')
          : isLength
            ? length(amount)
            : String(amount);
        return `${name}(${text})`;
      }),
    )
    .join(' ');
};

/**
 * The keys of this table are also the list of properties that toCss reads, so a new property needs
 * an entry here.
 */
const setters: typeof OTHERS = {
  ...Object.fromEntries(
    LENGTHS.map((name) => [name, (css: Props, value: unknown) => void (css[name] = length(value))]),
  ),
  ...Object.fromEntries(
    COLORS.map((name) => [name, (css: Props, value: unknown) => void (css[name] = toColor(value))]),
  ),
  ...Object.fromEntries(
    PLAIN.map((name) => [name, (css: Props, value: unknown) => void (css[name] = plain(value))]),
  ),
  ...OTHERS,
};

/**
 * The smaller rank is written first: margin has 0, marginHorizontal 1 and marginLeft 2. So {
 * marginLeft: 4, margin: 10 } keeps its 4px at the left, whatever the order in the app's style.
 */
const rank = (name: string): number => {
  if (/^(margin|padding|inset|flex|border(Width|Color|Radius))$/.test(name)) return 0;
  if (/(Horizontal|Vertical)$/.test(name)) return 1;
  return 2;
};

/** The general property comes before the special one. */
const order = Object.keys(setters).sort((a, b) => rank(a) - rank(b));

export const toCss = (props: Props): Props => {
  const css: Props = {};
  for (const name of order) {
    if (props[name] !== undefined && props[name] !== null) setters[name]!(css, props[name]);
  }
  // With a width of 400, a ratio of 2 and a maxWidth of 300, the height is 200px; CSS alone would
  // take it from the limited width and get 150. This also replaces a height that the loop has set.
  const { width, maxWidth, aspectRatio } = props;
  // A phone reckons the height before it limits the width.
  if (aspectRatio && maxWidth !== undefined && typeof width === 'number')
    css.height = length(width / aspectRatio);
  return css;
};

/**
 * The names after "on" are beginnings: onTouchStart and onResponderMove match, onLayout doesn't. A
 * matching property whose value is false doesn't count.
 */
const LAYER =
  /^(accessible|nativeID|shadowColor|elevation|accessibilityViewIsModal|accessibilityElementsHidden|removeClippedSubviews|on(StartShould|MoveShould|Responder|Pointer|Click|Touch).*)$/;

/** Whether the `zIndex` of a view's children counts only among themselves. A plain view is flattened: its children lie beside its neighbours. */
export const isLayerOfItsOwn = (name: string, props: Props): boolean =>
  name !== 'RCTView' ||
  props.collapsable === false ||
  ['none', 'box-only'].includes(props.pointerEvents) ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  Object.keys(props).some((key) => LAYER.test(key) && props[key] !== false);
