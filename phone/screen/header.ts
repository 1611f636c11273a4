/*
 * Draws the bar from a way back, a title and a holder for the app's own views. `update` takes in
 * the props, but the bar's height and what it hides also depend on its neighbours and children in
 * the page. So `arrange` settles those after each drawing, from the props that `update` kept.
 */
import { applyCss, type Drawing, insets, isIos } from './base';
import { toColor } from './style';

const BACK = '‹';

/** The system's own bar above a page: it holds the app's buttons, or the system's way back. */
export const header = (): Drawing => {
  const element = document.createElement('div');
  element.className = 'header';
  const back = document.createElement('div');
  back.className = 'header-back';
  back.textContent = BACK;
  back.setAttribute('aria-label', 'Nach oben');
  const title = document.createElement('div');
  title.className = 'header-title';
  const holder = document.createElement('div');
  holder.className = 'header-views';
  element.append(back, title, holder);
  // The event bubbles, so that an element further up can handle the way back.
  back.onclick = () => element.dispatchEvent(new Event('headerBack', { bubbles: true }));
  // The first `screen` among its siblings has nothing to go back to. A bar that isn't in a page
  // yet counts as first too.
  const isFirst = (): boolean => {
    const page = element.parentElement;
    return (
      !page?.parentElement ||
      [...page.parentElement.children].find((child) => child.classList.contains('screen')) === page
    );
  };
  const kinds = (): (string | undefined)[] =>
    [...holder.children].map((child) => (child as HTMLElement).dataset.type);
  let props: Record<string, any> = {};
  const arrange = (): void => {
    const isInModal =
      isFirst() &&
      element.parentElement?.parentElement?.parentElement?.classList.contains('screen');
    // The first page inside another screen leaves out the top inset: on Android the bar is 56 high
    // there, and 24 + 56 = 80 elsewhere.
    const top = isInModal ? 0 : insets.top;
    Object.assign(element.style, {
      paddingTop: `${top}px`,
      height: `${top + (isIos() ? 44 : 56)}px`,
    });
    back.hidden = isFirst() || props.hideBackButton || kinds().includes('left');
    title.hidden = kinds().includes('center');
  };
  return {
    element,
    holder,
    update: (next) => {
      props = next;
      element.hidden = Boolean(props.hidden);
      element.classList.toggle('translucent', Boolean(props.translucent));
      element.style.backgroundColor = toColor(props.backgroundColor);
      back.style.color = toColor(props.color);
      title.textContent = props.title ?? '';
      Object.assign(title.style, {
        color: toColor(props.titleColor),
        fontFamily: `"${props.titleFontFamily}", Roboto`,
        fontSize: `${props.titleFontSize ?? 18}px`,
      });
    },
    measured: arrange,
  };
};

export const headerView = (): Drawing => {
  const element = document.createElement('div');
  return {
    element,
    update: (props, css) => {
      applyCss(element, css);
      // `kinds` reads this to see which places the app fills itself.
      element.dataset.type = props.type;
    },
  };
};
