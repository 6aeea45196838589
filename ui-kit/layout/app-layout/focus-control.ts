import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';

/** Knows the buttons that open the panels of one kind. */
export interface FocusControl {
  /** `toggle` is the `ref` of each of these buttons, which names its panel with `aria-controls`. */
  refs: { toggle: (button: HTMLElement | null) => (() => void) | undefined };
  toggleOf: (panelId: string) => HTMLElement | undefined;
  /** Whether a panel is open, be it that there is no room for it now. */
  isOpen: (panelId: string) => boolean;
}

/** Buttons that do not say which panel they open get `panelId` said for them. */
export function useFocusControl(isOpen: FocusControl['isOpen'], panelId?: string): FocusControl {
  const [control] = useState(() => {
    const toggles = new Set<HTMLElement>();
    return {
      refs: {
        toggle(button: HTMLElement | null) {
          if (!button) return;
          toggles.add(button);
          if (panelId) button.setAttribute('aria-controls', panelId);
          return () => void toggles.delete(button);
        },
      },
      // A button that had to go into a menu is represented by the button of that menu.
      toggleOf: (panelId: string) => [...toggles].find((toggle) => toggle.getAttribute('aria-controls') === panelId) ?? [...toggles][0],
    };
  });
  return { ...control, isOpen };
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
  const wasOpen = useRef(isOpen);
  const hadToWait = useRef(false);
  const before = useRef<Element>(null);
  /** The focus may have gone with what had it. A panel that closes because the window gets narrow does not take it from elsewhere. */
  const hadFocus = useRef(false);
  useEffect(() => {
    const onFocusIn = ({ target }: FocusEvent) => {
      hadFocus.current = panel.current?.contains(target as Node) ?? false;
    };
    document.addEventListener('focusin', onFocusIn);
    return () => document.removeEventListener('focusin', onFocusIn);
  }, [panel]);
  useLayoutEffect(() => {
    const element = panel.current;
    const isBack = hadToWait.current;
    hadToWait.current = control.isOpen(id) && !isOpen;
    if (!element || wasOpen.current === isOpen) return;
    wasOpen.current = isOpen;
    const { activeElement } = document;
    const toggle = control.toggleOf(id);
    if (isOpen) {
      before.current = activeElement;
      if ((isWanted && !isBack) || activeElement === (toggle ?? document.body))
        (element.querySelector<HTMLElement>('[data-takes-focus]') ?? element).focus();
    } else if (element.contains(activeElement) || (hadFocus.current && activeElement === document.body)) {
      if (before.current instanceof HTMLElement && before.current !== document.body) before.current.focus();
      if (document.activeElement === activeElement) toggle?.focus();
    }
  });
}
