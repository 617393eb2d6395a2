import { type Any, lenient } from './lenient';

export type ShownNode = { tag: number; name: string; props: Any; handle: unknown; children: ShownNode[] };

/** Draws nothing, but knows what would stand on the screen. */
export function createScreen(later: (run: () => void) => void) {
  const roots = new Map<unknown, ShownNode[]>();
  const measured = new Set<number>();
  let dispatch: (handle: unknown, event: string, payload: object) => void = () => undefined;

  const shown = () => {
    const list: ShownNode[] = [];
    const add = (node: ShownNode) => {
      list.push(node);
      node.children.forEach(add);
    };
    for (const set of roots.values()) set.forEach(add);
    return list;
  };
  const fire = (node: ShownNode, event: string, payload: object = {}) =>
    dispatch(node.handle, event, { target: node.tag, ...payload });
  const tellSizes = () => {
    for (const node of shown().filter(({ tag, props }) => props.onLayout && !measured.has(tag))) {
      measured.add(node.tag);
      fire(node, 'topLayout', { layout: { x: 0, y: 0, width: 390, height: 60 } });
    }
  };

  const copy = (node: ShownNode, props?: object | null, children = node.children) => ({
    ...node,
    props: { ...node.props, ...props },
    children: [...children],
  });
  const uiManager = lenient({
    createNode: (tag: number, name: string, _root: unknown, props: object, handle: unknown) =>
      ({ tag, name, props: props ?? {}, handle, children: [] }) satisfies ShownNode,
    cloneNode: (node: ShownNode) => copy(node),
    cloneNodeWithNewProps: copy,
    cloneNodeWithNewChildren: (node: ShownNode, children: ShownNode[] = []) => copy(node, null, children),
    cloneNodeWithNewChildrenAndProps: (node: ShownNode, children: ShownNode[], props: object) =>
      Array.isArray(children) ? copy(node, props, children) : copy(node, children, []),
    createChildSet: () => [],
    appendChild: (parent: ShownNode, child: ShownNode) => parent.children.push(child) && parent,
    appendChildToSet: (set: ShownNode[], child: ShownNode) => void set.push(child),
    completeRoot(root: unknown, set: ShownNode[]) {
      roots.set(root, set);
      later(tellSizes);
    },
    registerEventHandler: (handler: typeof dispatch) => {
      dispatch = handler;
    },
  });
  return { shown, fire, uiManager };
}
