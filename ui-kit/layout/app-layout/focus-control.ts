import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

/** Knows the buttons that open the panels of one kind. */
export interface FocusControl {
  /** `toggle` is the `ref` of each of these buttons, which names its panel with `aria-controls`. */
  refs: { toggle: (button: HTMLElement | null) => (() => void) | undefined };
  toggleOf: (panelId: string) => HTMLElement | undefined;
}

/** Buttons that do not say which panel they open get `panelId` said for them. */
export function useFocusControl(panelId?: string): FocusControl {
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
  return control;
}

interface PanelFocus {
  panel: RefObject<HTMLElement | null>;
  id: string;
  isOpen: boolean;
  control: FocusControl;
  /** The panel gets the focus also when not its own button opened it. */
  isWanted: boolean;
}

/** Brings the focus into a panel that opens, and back when it closes. */
export function usePanelFocus({ panel, id, isOpen, control, isWanted }: PanelFocus) {
  const wasOpen = useRef(isOpen);
  const before = useRef<Element>(null);
  useLayoutEffect(() => {
    const element = panel.current;
    if (!element || wasOpen.current === isOpen) return;
    wasOpen.current = isOpen;
    const { activeElement } = document;
    const toggle = control.toggleOf(id);
    if (isOpen) {
      before.current = activeElement;
      if (isWanted || activeElement === (toggle ?? document.body))
        (element.querySelector<HTMLElement>('[data-takes-focus]') ?? element).focus();
    } else if (element.contains(activeElement) || activeElement === document.body) {
      if (before.current instanceof HTMLElement && before.current !== document.body) before.current.focus();
      if (document.activeElement === activeElement) toggle?.focus();
    }
  });
}
