export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Within the parent. */
export const getFrame = (element: Element): Frame => {
  if (!(element instanceof HTMLElement)) {
    const box = element.getBoundingClientRect();
    return { x: 0, y: 0, width: box.width, height: box.height };
  }
  return {
    x: element.offsetLeft,
    y: element.offsetTop,
    width: element.offsetWidth,
    height: element.offsetHeight,
  };
};

/** Where the layout has put an element on the page, however far lists have scrolled. */
export const getPlace = (element: Element): { x: number; y: number } => {
  const place = { x: 0, y: 0 };
  for (
    let part = element as HTMLElement | null;
    part;
    part = part.offsetParent as HTMLElement | null
  ) {
    place.x += part.offsetLeft ?? 0;
    place.y += part.offsetTop ?? 0;
  }
  return place;
};
