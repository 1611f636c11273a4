/*
 * Runs the app's animations frame by frame in the page. The app builds a graph of nodes by tag;
 * animations and view events write a number into a node, and `changed` walks down to its children.
 * A props node tied to a view then computes its props through `valueOf`, which walks up the graph
 * again, and hands them to the renderer. Nodes must exist before they are connected, animated or
 * read, while the calls that take the graph apart accept tags that are already gone.
 */
import type { Renderer } from './renderer';

interface AnimatedNode {
  config: any;
  parents: number[];
  children: number[];
  value: number;
  offset: number;
  view?: number;
}

const interpolate = (
  value: number,
  { inputRange, outputRange, extrapolateLeft, extrapolateRight }: any,
): any => {
  // Finds the stretch that holds the value: with inputs 0, 100, 200 the value 150 stops at index
  // 2, so `low` is 100, `high` 200 and `part` 0.5. Beyond the ends `part` leaves the range 0 to 1
  // and the line goes on, unless that side is clamped.
  let index = 1;
  while (index < inputRange.length - 1 && value > inputRange[index]) index += 1;
  const [low, high] = [inputRange[index - 1], inputRange[index]];
  let part = high === low ? (value <= low ? 0 : 1) : (value - low) / (high - low);
  if (part < 0 && extrapolateLeft === 'clamp') part = 0;
  if (part > 1 && extrapolateRight === 'clamp') part = 1;
  const [from, to] = [outputRange[index - 1], outputRange[index]];
  if (typeof from === 'number') return from + part * (to - from);
  const numbers = (text: string): number[] =>
    (text.match(/-?\d*\.?\d+(?:e-?\d+)?/g) ?? []).map(Number);
  const [a, b] = [numbers(from), numbers(to)];
  let at = 0;
  // Only the numbers in a text move: halfway from `0deg` to `90deg` is `45deg`. Both texts need
  // the same count of numbers in the same order. `at++` stands in the last operand, so all three
  // reads use the same index.
  return String(from).replace(/-?\d*\.?\d+(?:e-?\d+)?/g, () =>
    String(a[at]! + part * (b[at]! - a[at++]!)),
  );
};

/** The same event is called "topScroll" or "onScroll". */
const toName = (event: string): string => event.replace(/^(top|on)/, '');

/** The phone's own half of the animations that the app hands over to it. */
export const createAnimated = (
  renderer: Renderer,
  emit: (event: string, payload: object) => void,
): Record<string, any> => {
  const nodes = new Map<number, AnimatedNode>();
  const running = new Map<number, { node: number; stop: (finished: boolean) => void }>();
  const listened = new Set<number>();
  const events: { view: number; event: string; path: string[]; node: number }[] = [];
  const get = (tag: number): AnimatedNode => {
    const node = nodes.get(tag);
    if (!node) throw new Error(`There is no animated node ${tag}`);
    return node;
  };
  const nothing = (): void => undefined;

  const valueOf = (tag: number): any => {
    const { config, value, offset, parents } = get(tag);
    // A function, because `modulus` has a single tag as its input and `map` would fail on it.
    const inputs = (): number[] => (config.input ?? []).map(valueOf);
    switch (config.type) {
      case 'value':
        return value + offset;
      case 'interpolation':
        return interpolate(valueOf(parents[0]!), config);
      case 'addition':
        return inputs().reduce((a, b) => a + b);
      case 'subtraction':
        return inputs().reduce((a, b) => a - b);
      case 'multiplication':
        return inputs().reduce((a, b) => a * b);
      case 'division':
        return inputs().reduce((a, b) => a / b);
      case 'modulus':
        // A remainder takes the sign of the value in JavaScript; adding the modulus lifts it, so
        // -1 with modulus 10 gives 9.
        return ((valueOf(config.input) % config.modulus) + config.modulus) % config.modulus;
      case 'color':
        // Packs the parts as ARGB, with alpha scaled from 0–1 to 0–255. The shifts work on signed
        // 32 bits, so opaque red comes out as -65536.
        return [config.a, config.r, config.g, config.b]
          .map(valueOf)
          .reduce((all, part, at) => (all << 8) | Math.round(at ? part : part * 255), 0);
      case 'style':
        return Object.fromEntries(
          Object.entries(config.style).map(([name, node]) => [name, valueOf(node as number)]),
        );
      case 'transform':
        return config.transforms.map((step: any) => ({
          [step.property]: step.type === 'animated' ? valueOf(step.nodeTag) : step.value,
        }));
      case 'object':
        return config.value;
      case 'props': {
        const all: Record<string, unknown> = {};
        for (const [name, node] of Object.entries(config.props)) {
          const inner = valueOf(node as number);
          if (get(node as number).config.type === 'style') Object.assign(all, inner);
          else all[name] = inner;
        }
        return all;
      }
      default:
        throw new Error(`Unknown animated node ${config.type}`);
    }
  };

  // A dropped node is skipped, since its tag may still be among a parent's `children`. A node
  // reached along two paths is handled twice.
  const changed = (tag: number): void => {
    const node = nodes.get(tag);
    if (!node) return;
    if (listened.has(tag)) emit('onAnimatedValueUpdate', { tag, value: valueOf(tag) });
    if (node.config.type === 'props' && node.view !== undefined)
      renderer.setProps(node.view, valueOf(tag));
    for (const child of node.children) changed(child);
  };
  const setValue = (tag: number, value: number): void => {
    get(tag).value = value;
    changed(tag);
  };

  const animate = (id: number, tag: number, config: any, done: (result: object) => void): void => {
    // A node has one animation at a time. The old one stops before `from` is read, and its `done`
    // gets `finished: false`.
    for (const other of running.values()) if (other.node === tag) other.stop(false);
    const from = get(tag).value;
    const start = performance.now();
    let frame = 0;
    let loops = config.iterations ?? 1;
    let begin = start;
    const stop = (finished: boolean): void => {
      // `delete` tells whether the animation was still running, so a second stop doesn't call
      // `done` again.
      if (!running.delete(id)) return;
      cancelAnimationFrame(frame);
      done({ finished, value: nodes.get(tag)?.value ?? 0, offset: nodes.get(tag)?.offset ?? 0 });
    };
    const step = (now: number): void => {
      if (!nodes.has(tag)) return stop(false);
      // A frame's timestamp can lie before the `performance.now()` taken at the start.
      const time = Math.max(0, now - begin);
      let isOver: boolean;
      if (config.type === 'frames') {
        // The curve is a list with 60 entries a second: 40 ms gives index 2, however often the
        // screen draws. Late frames skip entries, and reaching the last one ends the round.
        const index = Math.floor(time / (1000 / 60));
        isOver = index >= config.frames.length - 1;
        const part = config.frames[Math.min(index, config.frames.length - 1)];
        setValue(tag, from + part * (config.toValue - from));
      } else {
        // Springs and throws end where they lead, after a moment.
        const part = Math.min(1, time / 300);
        isOver = part === 1;
        // Without a target, the velocity leads to one: from 100 with 0.5 it is 100 + 0.5 * 300 =
        // 250. The cubic curve starts fast and slows down: after half the time, 87.5% of the way
        // is done.
        const target = config.toValue ?? from + (config.velocity ?? 0) * 300;
        setValue(tag, from + (1 - (1 - part) ** 3) * (target - from));
      }
      if (isOver) {
        // With `iterations` at -1 this never reaches zero, so the animation repeats until it is
        // stopped. Each round starts from the same `from`.
        loops -= 1;
        if (loops === 0) return stop(true);
        begin = now;
      }
      frame = requestAnimationFrame(step);
    };
    running.set(id, { node: tag, stop });
    frame = requestAnimationFrame(step);
  };

  renderer.onEvent((view, event, payload) => {
    for (const item of events) {
      if (item.view !== view || item.event !== toName(event)) continue;
      const value = item.path.reduce((part: any, key) => part?.[key], payload);
      if (typeof value === 'number') setValue(item.node, value);
    }
  });

  return {
    startOperationBatch: nothing,
    finishOperationBatch: nothing,
    addListener: nothing,
    removeListeners: nothing,
    restoreDefaultValues: nothing,
    createAnimatedNode: (tag: number, config: any) =>
      void nodes.set(tag, {
        config,
        parents: [],
        children: [],
        value: config.value ?? 0,
        offset: config.offset ?? 0,
      }),
    updateAnimatedNodeConfig: (tag: number, config: any) => void (get(tag).config = config),
    getValue: (tag: number, done: (value: number) => void) => done(valueOf(tag)),
    startListeningToAnimatedNodeValue: (tag: number) => void listened.add(tag),
    stopListeningToAnimatedNodeValue: (tag: number) => void listened.delete(tag),
    connectAnimatedNodes: (parent: number, child: number) => {
      get(parent).children.push(child);
      get(child).parents.push(parent);
    },
    disconnectAnimatedNodes: (parent: number, child: number) => {
      const [a, b] = [nodes.get(parent), nodes.get(child)];
      if (a) a.children = a.children.filter((tag) => tag !== child);
      if (b) b.parents = b.parents.filter((tag) => tag !== parent);
    },
    startAnimatingNode: animate,
    stopAnimation: (id: number) => running.get(id)?.stop(false),
    setAnimatedNodeValue: setValue,
    setAnimatedNodeOffset: (tag: number, offset: number) => {
      get(tag).offset = offset;
      changed(tag);
    },
    flattenAnimatedNodeOffset: (tag: number) => {
      // The sum stays the same (5 + 3 becomes 8 + 0), so no view needs an update.
      const node = get(tag);
      node.value += node.offset;
      node.offset = 0;
    },
    extractAnimatedNodeOffset: (tag: number) => {
      const node = get(tag);
      node.offset += node.value;
      node.value = 0;
    },
    connectAnimatedNodeToView: (tag: number, view: number) => {
      get(tag).view = view;
      // Waits until the current calls are through, so that nodes connected right after this one
      // count too.
      queueMicrotask(() => changed(tag));
    },
    disconnectAnimatedNodeFromView: (tag: number) => {
      const node = nodes.get(tag);
      if (node) node.view = undefined;
    },
    // Neighbours keep the tag, which `changed` skips; a running animation on the node ends at its
    // next frame.
    dropAnimatedNode: (tag: number) => void nodes.delete(tag),
    addAnimatedEventToView: (view: number, event: string, mapping: any) =>
      void events.push({
        view,
        event: toName(event),
        path: mapping.nativeEventPath,
        node: mapping.animatedValueTag,
      }),
    removeAnimatedEventFromView: (view: number, event: string, node: number) => {
      const at = events.findIndex(
        (item) => item.view === view && item.node === node && item.event === toName(event),
      );
      if (at >= 0) events.splice(at, 1);
    },
  };
};
