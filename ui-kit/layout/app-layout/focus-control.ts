import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';

/** Knows the buttons that open the panels of one kind. */
export interface FocusControl {
  /** `toggle` is the `ref` of each of these buttons, which names its panel with `aria-controls`. */
  refs: { toggle: (button: HTMLElement | null) => void };
  toggleOf: (panelId: string) => HTMLElement | undefined;
  /** Whether a panel is open, but not shown, because there is no room for it. */
  isWaiting: (panelId: string) => boolean;
}

/** Where buttons cannot know the id of their panel, `onlyPanelId` says it for them. */
export function useFocusControl(isWaiting: FocusControl['isWaiting'], onlyPanelId?: string): FocusControl {
  const [control] = useState(() => {
    const toggles = new Set<HTMLElement>();
    return {
      refs: {
        toggle(button: HTMLElement | null) {
          if (!button) return;
          toggles.add(button);
          if (onlyPanelId) button.setAttribute('aria-controls', onlyPanelId);
        },
      },
      toggleOf(panelId: string) {
        for (const button of toggles) if (!button.isConnected) toggles.delete(button);
        const buttons = [...toggles];
        // Without a button of its own it is in the menu.
        return (
          buttons.find((button) => button.getAttribute('aria-controls') === panelId) ??
          buttons.find((button) => button.hasAttribute('aria-haspopup'))
        );
      },
    };
  });
  return { ...control, isWaiting };
}

interface PanelFocus {
  panel: RefObject<HTMLElement | null>;
  id: string;
  /** And there is room for it. */
  isOpen: boolean;
  control: FocusControl;
  /** The panel gets the focus also when not its own button opened it. */
  isWanted: boolean;
}

/** Brings the focus into a panel that opens, and back when it closes. */
export function usePanelFocus({ panel, id, isOpen, control, isWanted }: PanelFocus) {
  const hadFocus = useHadFocus(panel);
  const cameFrom = useRef<Element>(null);
  const last = useRef({ isOpen, isWaiting: false });
  useLayoutEffect(() => {
    const { isOpen: wasOpen, isWaiting: wasWaiting } = last.current;
    last.current = { isOpen, isWaiting: control.isWaiting(id) };
    const element = panel.current;
    if (!element || isOpen === wasOpen) return;

    const { activeElement } = document;
    const toggle = control.toggleOf(id);
    if (isOpen) {
      cameFrom.current = activeElement;
      // A button in the panel's own place goes when the panel opens, and leaves the focus to the body.
      const isOpenedByToggle = activeElement === (toggle ?? document.body);
      // One that is back because there is room again takes the focus from nobody.
      if (isOpenedByToggle || (isWanted && !wasWaiting)) (element.querySelector<HTMLElement>('[data-takes-focus]') ?? element).focus();
    } else if (element.contains(activeElement) || (hadFocus.current && activeElement === document.body)) {
      if (cameFrom.current instanceof HTMLElement) cameFrom.current.focus();
      // What had it before may be gone.
      if (document.activeElement === activeElement) toggle?.focus();
    }
  });
}

/** Whether the last element that got the focus is in the panel. That element may be gone by now, and the focus with it. */
function useHadFocus(panel: RefObject<HTMLElement | null>) {
  const hadFocus = useRef(false);
  useEffect(() => {
    const onFocusIn = ({ target }: FocusEvent) => {
      hadFocus.current = panel.current?.contains(target as Node) ?? false;
    };
    document.addEventListener('focusin', onFocusIn);
    return () => document.removeEventListener('focusin', onFocusIn);
  }, [panel]);
  return hadFocus;
}
