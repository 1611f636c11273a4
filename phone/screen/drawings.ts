/*
 * Draws vector graphics with the browser's own SVG elements. `svg` makes a box that takes the
 * layout's CSS, with an inner `svg` element that holds the shapes, and `shape` makes the factory
 * for one kind of element. Shapes refer to gradients and clips by id, and `currentColor` in a
 * shape resolves to the color that `svg` sets on its holder.
 */
import { type Drawing, withClass } from './base';
import { toColor } from './style';

export const SVG = 'http://www.w3.org/2000/svg';

const svgColor = (brush: any): string => {
  if (brush === undefined || brush === null) return 'none';
  // Refers to the element whose `name` prop became this id.
  if (brush.type === 1) return `url(#${brush.brushRef})`;
  if (brush.type === 2) return 'currentColor';
  return toColor(brush.payload ?? brush);
};

const PLAIN_SVG = [
  'd',
  'x',
  'y',
  'x1',
  'x2',
  'y1',
  'y2',
  'cx',
  'cy',
  'r',
  'rx',
  'ry',
  'width',
  'height',
];

export const shape = (tag: string) => (): Drawing => {
  const element = document.createElementNS(SVG, tag) as SVGElement;
  return {
    element,
    update: (props) => {
      const set = (name: string, value: unknown): void => {
        if (value === undefined || value === null) element.removeAttribute(name);
        else element.setAttribute(name, String(value));
      };
      for (const name of PLAIN_SVG) set(name, props[name]);
      set('id', props.name);
      // The library clips by this rule unless it is told otherwise; a browser has another default.
      if (tag === 'clipPath') set('clip-rule', 'evenodd');
      if (tag === 'linearGradient' || tag === 'radialGradient') {
        // The stops are rebuilt on each update, or they would pile up. The list is flat, offset
        // then color: four entries make two stops.
        element.replaceChildren();
        const stops = props.gradient ?? [];
        for (let index = 0; index < stops.length; index += 2) {
          const stop = document.createElementNS(SVG, 'stop');
          stop.setAttribute('offset', stops[index]);
          stop.setAttribute('stop-color', toColor(stops[index + 1]));
          element.append(stop);
        }
        set('gradientUnits', props.gradientUnits === 1 ? 'userSpaceOnUse' : 'objectBoundingBox');
        return;
      }
      // Only the names in `propList` count as this shape's own. For the others the attribute is
      // removed, so that the shape inherits from its group; writing `none` would override the
      // group's fill.
      const drawn: string[] = props.propList ?? [];
      set('fill', drawn.includes('fill') ? svgColor(props.fill) : undefined);
      set('stroke', drawn.includes('stroke') ? svgColor(props.stroke) : undefined);
      if (drawn.includes('strokeWidth')) set('stroke-width', props.strokeWidth);
      if (props.strokeDasharray) set('stroke-dasharray', props.strokeDasharray);
      if (props.strokeDashoffset) set('stroke-dashoffset', props.strokeDashoffset);
      // The number is an index into the list: 1 is `round`.
      if (props.strokeLinecap !== undefined)
        set('stroke-linecap', ['butt', 'round', 'square'][props.strokeLinecap]);
      if (props.fillRule !== undefined) set('fill-rule', ['evenodd', 'nonzero'][props.fillRule]);
      if (props.opacity !== undefined) set('opacity', props.opacity);
      if (props.clipPath) set('clip-path', `url(#${props.clipPath})`);
      if (Array.isArray(props.matrix)) set('transform', `matrix(${props.matrix.join(' ')})`);
    },
  };
};

export const svg = (): Drawing => {
  const drawing = withClass('svg');
  const holder = document.createElementNS(SVG, 'svg');
  drawing.element.append(holder);
  return {
    ...drawing,
    holder,
    update: (props, css) => {
      drawing.update(props, css);
      const { minX = 0, minY = 0, vbWidth, vbHeight } = props;
      // A `viewBox` is written only for a width other than zero; its origin falls back to 0 0.
      if (vbWidth) holder.setAttribute('viewBox', `${minX} ${minY} ${vbWidth} ${vbHeight}`);
      holder.style.color = props.color === undefined ? '' : toColor(props.color);
    },
  };
};
