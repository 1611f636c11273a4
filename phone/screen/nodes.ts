/**
 * Builds the tree of views that React describes and hides each node behind a handle, which
 * toHandle makes and toNode opens again. The makers copy a node for a change and keep its other
 * parts as the same objects, so a comparison by identity finds what is new. Only appendChild
 * writes into a node that it is given.
 */
export interface ShadowNode {
  tag: number;
  name: string;
  props: Record<string, any>;
  children: ShadowNode[];
  /** Names the component to React. */
  instance: any;
}

/** React and the animations only pass nodes on: to them they are empty objects. */
const NODE = Symbol('node');
export interface Handle {
  [NODE]: ShadowNode;
}
export const toHandle = (node: ShadowNode): Handle => ({ [NODE]: node });
export const toNode = (reference: any): ShadowNode =>
  reference[NODE] ??
  reference.node?.[NODE] ??
  reference.__internalInstanceHandle?.stateNode?.node?.[NODE];

export const isNode = (value: any): boolean => value?.[NODE] !== undefined;

/**
 * Null resets a property: { a: 1 } merged with { a: null } becomes {}, as if it had never been
 * set.
 */
const withoutNull = (props: Record<string, any> | null): Record<string, any> => {
  const result: Record<string, any> = {};
  for (const key of Object.keys(props ?? {}))
    if (props![key] !== null && props![key] !== undefined) result[key] = props![key];
  return result;
};

/** React changes a node by making a new one. */
export const nodeMakers = {
  createNode: (
    tag: number,
    name: string,
    _root: number,
    props: object | null,
    instance: unknown,
  ): Handle => toHandle({ tag, name, props: withoutNull(props), children: [], instance }),
  cloneNode: (handle: Handle): Handle => toHandle({ ...handle[NODE] }),
  // The mapped array is new even without children, so appendChild can fill it without touching the
  // old node.
  cloneNodeWithNewChildren: (handle: Handle, children: Handle[] = []): Handle =>
    toHandle({ ...handle[NODE], children: children.map((child) => child[NODE]) }),
  cloneNodeWithNewProps: (handle: Handle, props: object): Handle =>
    toHandle({ ...handle[NODE], props: withoutNull({ ...handle[NODE].props, ...props }) }),
  cloneNodeWithNewChildrenAndProps: (handle: Handle, ...args: any[]): Handle => {
    // The arguments may come in either order; without an array, the clone has no children.
    const children: Handle[] = args.find(Array.isArray) ?? [];
    const props = args.find((arg) => !Array.isArray(arg)) ?? {};
    return toHandle({
      ...handle[NODE],
      children: children.map((child) => child[NODE]),
      props: withoutNull({ ...handle[NODE].props, ...props }),
    });
  },
  createChildSet: (): Handle[] => [],
  appendChild: (parent: Handle, child: Handle): Handle => {
    parent[NODE].children.push(child[NODE]);
    return parent;
  },
  appendChildToSet: (set: Handle[], child: Handle): void => void set.push(child),
};
