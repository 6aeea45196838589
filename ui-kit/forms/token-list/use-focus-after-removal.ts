import { type MouseEvent, type RefObject, useLayoutEffect, useRef } from 'react';

/**
 * For a list whose items end with a button that removes them. When what was pressed has gone, the next item's button gets the focus, else the
 * previous one's, else what the caller names. The list takes what this gives.
 */
export function useFocusAfterRemoval(list: RefObject<HTMLElement | null>, focusWhenEmpty?: RefObject<HTMLElement | null>) {
  const pressed = useRef<{ target: Element; index: number }>(null);

  useLayoutEffect(() => {
    if (!pressed.current || pressed.current.target.isConnected) return;
    const { index } = pressed.current;
    pressed.current = null;
    // The operator may have gone on to something else before it went.
    if (document.activeElement !== document.body) return;
    const items = [...(list.current?.children ?? [])];
    const buttons = [...items.slice(index), ...items.slice(0, index).reverse()].map(removeButton);
    (buttons.find(Boolean) ?? focusWhenEmpty?.current)?.focus();
  });

  return {
    onClickCapture({ target, currentTarget }: MouseEvent<HTMLElement>) {
      const index = [...currentTarget.children].findIndex((item) => item.contains(target as Element));
      pressed.current = index < 0 ? null : { target: target as Element, index };
    },
  };
}

const removeButton = (item: Element) => [...item.querySelectorAll<HTMLElement>('button:enabled')].at(-1);
