/*
 * Turns the trees that React commits into elements of the page and keeps one view for each tag,
 * which lives on while React replaces its nodes. From completeRoot the way leads to commit, where
 * place and draw go down the changed branches; then views that have left the tree are dropped, and
 * a microtask measures the others and reports their layouts. Events go the other way: a drawing
 * emits them, the listeners hear them first and then React's handler. The manager answers
 * questions about positions from the same views.
 */
import { type Drawing, isIos } from './base';
import { type Handle, nodeMakers, type ShadowNode, toHandle, toNode } from './nodes';
import { type Frame, getFrame, getPlace } from './places';
import { isLayerOfItsOwn, toCss } from './style';
import { createView } from './views';

export interface View {
  node: ShadowNode;
  element: HTMLElement | SVGElement;
  drawing: Drawing;
  layout?: string;
  /** What animations have changed; it holds over what React draws. */
  animated?: Record<string, any>;
}

/**
 * Phones make no text higher than the view around it can become, unless that view has the style of
 * one that scrolls. A plain view with this style doesn't scroll; it only cuts off its content.
 */
const limitTexts = ({ style }: View['element'], { maxHeight, overflow }: ShadowNode['props']) => {
  const isEndless = overflow === 'scroll';
  // Must come after the drawing's update, since it replaces the overflow that the general styles
  // have set.
  if (isEndless) style.overflow = 'hidden';
  // Custom properties are inherited, so none also lifts the limit of a view further out, while a
  // maxHeight of 200 gives the texts inside 200px.
  if (typeof maxHeight === 'number')
    style.setProperty('--text-room', isEndless ? 'none' : `${maxHeight}px`);
};

type Dispatch = (instance: any, event: string, payload: Record<string, unknown>) => void;

/** The renderer's native half: it draws the app's views as elements of the page. */
export const createRenderer = (rootElement: HTMLElement) => {
  // The tag stays the same when a node is cloned, so it finds the view of any version of a node.
  const views = new Map<number, View>();
  const byElement = new WeakMap<Element, View>();
  let dispatch: Dispatch = () => undefined;
  let roots: ShadowNode[] = [];

  const listeners: ((tag: number, event: string, payload: object) => void)[] = [];
  const emit = (
    view: View | undefined,
    event: string,
    payload: Record<string, unknown> = {},
  ): void => {
    // An event can come from a timer after its view has been dropped; it ends here.
    if (!view) return;
    for (const listener of listeners) listener(view.node.tag, event, payload);
    // A target within the payload takes precedence over the view's own tag.
    dispatch(view.node.instance, event, { target: view.node.tag, ...payload });
  };

  const getView = (node: ShadowNode): View => {
    let view = views.get(node.tag);
    if (!view) {
      const drawing = createView(node, {
        // Looks the view up at the time of the event, because it doesn't exist yet while its
        // drawing is made.
        emit: (event, payload) => emit(views.get(node.tag), event, payload),
      });
      // Begins with empty properties and children, so that the first draw finds both changed and
      // fills the element.
      view = { node: { ...node, props: {}, children: [] }, element: drawing.element, drawing };
      views.set(node.tag, view);
      byElement.set(view.element, view);
    }
    return view;
  };

  const update = (view: View): void => {
    // Animated values come last, so a drawing by React in the middle of an animation doesn't set
    // them back.
    const props = view.animated ? { ...view.node.props, ...view.animated } : view.node.props;
    view.drawing.update(props, toCss(props));
    if (isLayerOfItsOwn(view.node.name, props)) view.element.style.isolation = 'isolate';
    if (view.node.name === 'RCTView') limitTexts(view.element, props);
  };

  const draw = (node: ShadowNode): Element => {
    const view = getView(node);
    const before = view.node;
    // React reuses the node of an unchanged branch, so the same object means that nothing below it
    // needs drawing either.
    if (before === node) return view.element;
    view.node = node;
    if (before.props !== node.props) update(view);
    if (before.children !== node.children) {
      // The children come after the view's own update and are drawn by place, so all their views
      // exist when growFromLeast reads them.
      place(view.drawing.holder ?? view.element, before.children, node.children);
      growFromLeast(node);
    }
    return view.element;
  };

  /** Phones add what a view grows to its least size; browsers would begin with nothing. */
  const growFromLeast = ({ props: { flexDirection }, children }: ShadowNode): void => {
    const name = String(flexDirection).startsWith('row') ? 'minWidth' : 'minHeight';
    for (const { tag, props } of children) {
      const { flex = 0, flexGrow = flex, flexBasis = flex > 0 ? 0 : 'auto' } = props;
      // In a column 300 high, two children with flex 1, one of them with minHeight 100, become 200
      // and 100 high: the free 200 is shared out on top of the least size. From a basis of 0, both
      // would get 150.
      if (flexGrow > 0 && flexBasis === 0 && typeof props[name] === 'number')
        views.get(tag)!.element.style.flexBasis = `${props[name]}px`;
    }
  };

  const gone = new Set<ShadowNode>();
  const place = (holder: Element, before: ShadowNode[], after: ShadowNode[]): void => {
    const kept = new Set(after.map(({ tag }) => tag));
    for (const child of before) {
      if (kept.has(child.tag)) continue;
      const element = views.get(child.tag)?.element;
      // A child that has moved may already lie in its new parent, drawn earlier in this commit,
      // and must stay there.
      if (element?.parentNode === holder) element.remove();
      gone.add(child);
    }
    // The cursor passes over elements that are in the right place and inserts only the others,
    // since moving an element loses its state, such as how far it has scrolled.
    let cursor: ChildNode | null = holder.firstChild;
    for (const child of after) {
      const element = draw(child);
      if (element === cursor) cursor = cursor.nextSibling;
      else holder.insertBefore(element, cursor);
    }
  };

  let isMeasuring = false;
  /** Tells the app where its views are now, as the phone does after each drawing. */
  const reportLayouts = (): void => {
    // Several calls before the microtask runs lead to a single report.
    if (isMeasuring) return;
    isMeasuring = true;
    queueMicrotask(() => {
      // Reset before the work, so that a change made during the report asks for another one.
      isMeasuring = false;
      const changed: [View, Frame][] = [];
      for (const view of views.values()) {
        if (!view.element.isConnected) continue;
        // Comes before the frame is read, because a drawing may still scroll or open a window
        // here.
        view.drawing.measured?.();
        if (!view.node.props.onLayout) continue;
        const frame = getFrame(view.element);
        const layout = Object.values(frame).join();
        if (layout === view.layout) continue;
        view.layout = layout;
        changed.push([view, frame]);
      }
      // Sent after the loop, so that all frames belong to the same state, even if the app answers
      // an event with a new drawing at once.
      for (const [view, layout] of changed) emit(view, 'topLayout', { layout });
    });
  };

  const commit = (children: ShadowNode[]): void => {
    gone.clear();
    place(rootElement, roots, children);
    roots = children;
    // A child missing from one parent may have moved to another. Only tags found nowhere in the
    // new tree lose their views.
    const present = new Set<number>();
    if (gone.size > 0) {
      const walk = (node: ShadowNode): void => {
        present.add(node.tag);
        node.children.forEach(walk);
      };
      roots.forEach(walk);
      const drop = (node: ShadowNode): void => {
        // Stops at a view that is still present; children that it has lost itself are in the set
        // of their own accord, because place has compared them.
        if (present.has(node.tag)) return;
        const view = views.get(node.tag);
        view?.drawing.remove?.();
        views.delete(node.tag);
        node.children.forEach(drop);
      };
      gone.forEach(drop);
    }
    reportLayouts();
  };

  const box = (node: ShadowNode): DOMRect =>
    views.get(node.tag)?.element.getBoundingClientRect() ?? new DOMRect();

  let discrete = false;
  let responder: { element: Element; keepsLists: boolean } | undefined;
  const manager = {
    ...nodeMakers,
    completeRoot: (_root: number, children: Handle[]): void =>
      commit(children.map((child) => toNode(child))),
    registerEventHandler: (handler: Dispatch): void => void (dispatch = handler),
    measure: (node: any, callback: (...numbers: number[]) => void): void => {
      const view = views.get(toNode(node).tag);
      if (!view) return callback(0, 0, 0, 0, 0, 0);
      const { x, y, width, height } = getFrame(view.element);
      // The frame is relative to the parent and ignores transforms; the place on the page includes
      // transforms and scrolling.
      const page = view.element.getBoundingClientRect();
      callback(x, y, width, height, page.left, page.top);
    },
    measureInWindow: (node: any, callback: (...numbers: number[]) => void): void => {
      const { left, top, width, height } = box(toNode(node));
      callback(left, top, width, height);
    },
    measureLayout: (
      node: any,
      relative: any,
      fail: () => void,
      done: (...numbers: number[]) => void,
    ): void => {
      const [inner, outer] = [views.get(toNode(node).tag), views.get(toNode(relative).tag)];
      if (!inner || !outer) return fail();
      const [a, b] = [getPlace(inner.element), getPlace(outer.element)];
      const { width, height } = inner.element.getBoundingClientRect();
      // Both places leave scrolling out, so the distance stays the same however far a list between
      // them has moved.
      done(a.x - b.x, a.y - b.y, width, height);
    },
    getBoundingClientRect: (node: any): number[] => {
      const { left, top, width, height } = box(toNode(node));
      return [left, top, width, height];
    },
    /** The parent, which the app doesn't ask for, and the distances to its upper and left edge. */
    getOffset: (node: any): [parent: null, top: number, left: number] => {
      const view = views.get(toNode(node).tag);
      const { x, y } = view ? getFrame(view.element) : { x: 0, y: 0 };
      return [null, y, x];
    },
    // Changes show at once, so the end is reported in the next task.
    configureNextLayoutAnimation: (_config: object, done: () => void): void =>
      void setTimeout(done, 0),
    /** Marks what the screen reader goes to. Plain views only arrange others: phones don't draw them. */
    sendAccessibilityEvent: (reference: any): void => {
      const { name, props, tag } = toNode(reference);
      if (!isLayerOfItsOwn(name, props)) return;
      // Only one element carries the mark. A plain view has returned above and leaves the earlier
      // mark where it is.
      rootElement.querySelector('[data-read]')?.removeAttribute('data-read');
      views.get(tag)?.element.setAttribute('data-read', '');
    },
    findShadowNodeByTag_DEPRECATED: (tag: number): Handle | undefined => {
      const node = views.get(tag)?.node;
      return node && toHandle(node);
    },
    setNativeProps: (node: any, props: object): void => setProps(toNode(node).tag, props),
    dispatchCommand: (reference: any, command: string, args: unknown[]): void => {
      const node = toNode(reference);
      const view = views.get(node.tag);
      if (!view?.drawing.command) throw new Error(`${node.name} knows no command ${command}`);
      view.drawing.command(command, args);
    },
    findNodeAtPoint: (
      _node: ShadowNode,
      x: number,
      y: number,
      callback: (instance: unknown) => void,
    ): void => callback(viewAt(x, y)?.node.instance ?? null),
    // Without a view for the first node the answer is 1, the DOM's value for nodes that aren't
    // connected.
    compareDocumentPosition: (a: any, b: any): number =>
      views
        .get(toNode(a).tag)
        ?.element.compareDocumentPosition(views.get(toNode(b).tag)!.element) ?? 1,
    setIsJSResponder: (node: any, isResponder: boolean, keepsLists: boolean): void => {
      const view = views.get(toNode(node).tag);
      // A release by any node clears the responder, whichever node had it.
      responder = isResponder && view ? { element: view.element, keepsLists } : undefined;
    },
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_IdleEventPriority: 32,
    // The same numbers as the discrete and the default priority above; it is discrete only while
    // asDiscrete runs its job.
    unstable_getCurrentEventPriority: (): number => (discrete ? 1 : 16),
  };

  /** Changes a view without React, as animations do. */
  const setProps = (tag: number, props: object): void => {
    const view = views.get(tag);
    if (!view) return;
    // Adds to earlier changes: after opacity, a change of transform keeps the opacity.
    view.animated = { ...view.animated, ...props };
    update(view);
  };

  const viewAt = (x: number, y: number): View | undefined => {
    // The topmost element comes first. Elements inside a drawing that are no views themselves,
    // such as the img of a picture, are passed over until their view is reached.
    for (const element of document.elementsFromPoint(x, y)) {
      const view = byElement.get(element);
      // What lies below such a view gets the touches that miss its content.
      if (
        view &&
        view.node.name !== 'RCTRawText' &&
        (element as HTMLElement).dataset.touch !== 'box-none'
      )
        return view;
    }
    return undefined;
  };

  const asDiscrete = (job: () => void): void => {
    // Holds only for what the job does before it returns. The finally block resets it even if the
    // job throws, or later updates would count as discrete too.
    discrete = true;
    try {
      job();
    } finally {
      discrete = false;
    }
  };

  return {
    /** Whether the touched view keeps a list from scrolling; on an iPhone, only one around it can. */
    isTouchTaken: (list: Element): boolean => {
      if (!responder) return false;
      const { element, keepsLists } = responder;
      // The content of a modal layer lies in a window of its own.
      const isAround = element.matches(':not([data-view=RCTModalHostView])') && element !== list;
      // A responder inside the list or the list itself doesn't stop it on an iPhone. On Android, a
      // responder that keeps lists stops every list, wherever it lies.
      return (isAround && element.contains(list)) || (keepsLists && !isIos());
    },
    setProps,
    onEvent: (listener: (typeof listeners)[number]) => void listeners.push(listener),
    reportLayouts,
    manager,
    emit,
    viewAt,
    asDiscrete,
    byElement,
  };
};

export type Renderer = ReturnType<typeof createRenderer>;
