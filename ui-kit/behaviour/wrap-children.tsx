import { Children, Fragment, isValidElement, type ReactNode } from 'react';

/** Puts each child into an element of its own, also those in fragments. The children keep their keys. */
export function wrapChildren(children: ReactNode, wrap: (child: ReactNode) => ReactNode): ReactNode {
  return Children.map(children, (child) => {
    if (isValidElement<{ children: ReactNode }>(child) && child.type === Fragment) return <>{wrapChildren(child.props.children, wrap)}</>;
    return child === null || child === '' ? null : wrap(child);
  });
}
