/**
 * Holds what the drawings of views share: the shape of a drawing, and helpers that put styles,
 * test ids and accessibility onto an element. `update` can run again on the same element, so the
 * helpers also take away what the new props and CSS no longer hold.
 */
export type Props = Record<string, any>;

export interface Drawing {
  element: HTMLElement | SVGElement;
  /** Holds the children, if it isn't the element itself. */
  holder?: Element;
  update: (props: Props, css: Props) => void;
  command?: (name: string, args: any[]) => void;
  /** Called after each drawing, when sizes are known. */
  measured?: () => void;
  remove?: () => void;
}

export interface Host {
  emit: (event: string, payload?: Record<string, unknown>) => void;
}

/**
 * Depends on the class that `start` puts on the root, so it must not be asked earlier.
 */
export const isIos = (): boolean => document.querySelector('#phone.ios') !== null;

export const insets = { top: 24, right: 0, bottom: 16, left: 0 };

export const applyCss = (element: HTMLElement | SVGElement, css: Props): void => {
  // Without this, styles of the last update would stay when the new CSS lacks them.
  element.style.cssText = '';
  Object.assign(element.style, css);
};

export const describe = (element: Element, props: Props): void => {
  const set = (name: string, value: unknown): void => {
    if (value === undefined || value === null || value === '') element.removeAttribute(name);
    else element.setAttribute(name, String(value));
  };
  set('data-testid', props.testID);
  set('aria-label', props.accessibilityLabel);
  // `false` would be written as text; `undefined` removes the attribute.
  set('data-accessible', props.accessible || undefined);
  const role = props.accessibilityRole ?? props.role;
  set('role', role === 'none' ? undefined : role);
  set(
    'aria-hidden',
    props.accessibilityElementsHidden ||
      props.importantForAccessibility === 'no-hide-descendants' ||
      undefined,
  );
};

export const box = (): Drawing => {
  const element = document.createElement('div');
  return {
    element,
    update: (props, css) => {
      applyCss(element, css);
      describe(element, props);
      if (props.pointerEvents === 'box-none') element.dataset.touch = 'box-none';
      else delete element.dataset.touch;
    },
    // Android's ripples.
    command: (name) => {
      // Ripple commands are accepted and do nothing; any other name throws.
      if (!['hotspotUpdate', 'setPressed'].includes(name))
        throw new Error(`Views know no command ${name}`);
    },
  };
};

export const withClass = (name: string): Drawing => {
  const drawing = box();
  drawing.element.classList.add(name);
  return drawing;
};
