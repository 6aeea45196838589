import { type ReactNode, type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { FocusScope, Overlay, useOverlay, usePreventScroll } from 'react-aria';
import { FieldContext } from './field.ts';
import { focusBeside, placeOf } from './focus-beside.ts';
import { useCloseWhenDisabled } from './use-close-when-disabled.ts';

type Focusable = Element & HTMLOrSVGElement;

export interface LayerProps {
  /** What opened it. Text runs as it does there, and the focus goes back there. */
  opener: RefObject<Focusable | null>;
  /** Called on Escape, when no other layer lies above, on a press outside, and when Tab leads out of it. A layer without it takes no part in this, nor in the focus. */
  onClose?: () => void;
  /** Takes the focus and keeps it; the page behind can be neither reached nor scrolled. */
  modal?: boolean;
  /** Stays open while the operator works in the page beside it. Only Escape closes it then. */
  stays?: boolean;
  /** Where it stands in the page, if not at its end. */
  container?: Element | null;
  children: ReactNode;
}

/** Shows something over the page. */
export function Layer({ opener, onClose, modal = false, stays = false, container, children }: LayerProps) {
  const ref = useRef<HTMLDivElement>(null);
  const isCovered = () => modal && closable.at(-1) !== ref;
  const isOutside = (element: Element) => !opener.current?.contains(element) && !isCovered();
  const { overlayProps } = useOverlay(
    {
      isOpen: Boolean(onClose),
      onClose,
      isDismissable: !stays,
      // A press outside that takes the focus then also does what it is meant for.
      shouldCloseOnBlur: !modal && !stays,
      shouldCloseOnInteractOutside: isOutside,
      isKeyboardDismissDisabled: true,
    },
    ref,
  );
  useLayoutEffect(() => void openers.set(ref.current as HTMLElement, opener), [opener]);
  useCloseWhenDisabled(opener, modal ? undefined : onClose);
  useEscape(ref, onClose);
  useTabOut(ref, modal || stays ? undefined : onClose);
  usePreventScroll({ isDisabled: !modal });
  useInertPage(ref, modal);
  useWayBack(Boolean(onClose));
  useFocusAgain(ref, modal);

  // A press on a layer that takes no part, like a tooltip, is outside of no other layer.
  const mark = onClose ? {} : { 'data-react-aria-top-layer': true };
  return (
    // What had the focus may be gone, like the item of a menu that opened a dialog.
    <Overlay
      portalContainer={container ?? undefined}
      disableFocusManagement={!onClose}
      shouldContainFocus={modal}
      restoreFocus={({ defaultTarget }) => stillThere(defaultTarget ?? opener.current)}
    >
      <div {...overlayProps} ref={ref} {...mark} {...surroundingsOf(opener.current, modal)}>
        {/* What is in the layer is not the control of the field that its opener stands in. */}
        <FieldContext value={{}}>{modal ? <FocusScope autoFocus>{children}</FocusScope> : children}</FieldContext>
      </div>
    </Overlay>
  );
}

const openers = new WeakMap<Node, LayerProps['opener']>();

/** Where the opener went together with the layer that it was in, like a dialog that another took the place of, that layer's opener. */
function stillThere(element: Focusable | null): Focusable | null {
  return !element || element.isConnected ? element : stillThere(openers.get(element.getRootNode())?.current ?? null);
}

/** Gives the focus back also where a press on a text closed the layer, and gave it to the dialog around. */
function useWayBack(isClosable: boolean) {
  const before = useRef(document.activeElement as HTMLElement | null);
  useEffect(() => {
    if (!isClosable) return;
    const place = before.current?.isConnected && before.current !== document.body ? placeOf(before.current) : undefined;
    return () => {
      requestAnimationFrame(() => {
        if (document.activeElement?.contains(before.current)) before.current?.focus({ preventScroll: true });
        // It went meanwhile or is on its way out, like the message whose button opened a dialog.
        if (place && document.activeElement === document.body) focusBeside(place);
      });
    };
  }, [isClosable]);
}

/** A modal layer that was hidden with its page takes the focus again when it is back: nothing else can be reached then. */
function useFocusAgain(layer: RefObject<HTMLElement | null>, modal: boolean) {
  const last = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (!modal) return;
    // It may close at once.
    const frame = requestAnimationFrame(() => last.current?.focus());
    return () => {
      cancelAnimationFrame(frame);
      if (layer.current?.contains(document.activeElement)) last.current = document.activeElement as HTMLElement;
    };
  }, [layer, modal]);
}

/** The innermost comes last. */
const closable: RefObject<HTMLElement | null>[] = [];

/** Whether an element lies above a layer. Also one that comes back with its page lies below what was opened meanwhile. */
const isAbove = (element: Element | null, layer: Element | null) =>
  Boolean(element && layer && layer.compareDocumentPosition(element) & Node.DOCUMENT_POSITION_FOLLOWING);

/** Closes the innermost layer wherever the focus is: it may still be on the opener, or nowhere after a press on a text. */
function useEscape(layer: RefObject<HTMLElement | null>, onClose?: () => void) {
  const close = useEffectEvent(() => onClose?.());
  const isClosable = Boolean(onClose);
  useEffect(() => {
    if (!isClosable) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.repeat || event.isComposing || event.defaultPrevented || closable.at(-1) !== layer) return;
      // The layer below must not take the same press for its own.
      event.preventDefault();
      close();
    };
    const above = closable.findIndex((each) => isAbove(each.current, layer.current));
    closable.splice(above < 0 ? closable.length : above, 0, layer);
    document.addEventListener('keydown', onKeyDown);
    return () => {
      closable.splice(closable.indexOf(layer), 1);
      document.removeEventListener('keydown', onKeyDown);
    };
  }, [layer, isClosable]);
}

/** Closes a layer that Tab leads out of, also where nothing follows in the page that could take the focus. */
function useTabOut(layer: RefObject<HTMLElement | null>, onClose?: () => void) {
  const close = useEffectEvent(() => onClose?.());
  const isClosable = Boolean(onClose);
  useEffect(() => {
    if (!isClosable) return;
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || closable.at(-1) !== layer) return;
      requestAnimationFrame(() => {
        // Meanwhile the next key may have opened a layer above, which has the focus.
        if (closable.at(-1) === layer && !layer.current?.contains(document.activeElement)) close();
      });
    };
    // Whoever moves the focus stops the event.
    window.addEventListener('keydown', onKeyDown, true);
    return () => window.removeEventListener('keydown', onKeyDown, true);
  }, [layer, isClosable]);
}

/** How many modal layers lie over an element. */
const covers = new WeakMap<HTMLElement, number>();

/** Lets neither the keyboard nor a screen reader reach what is below the layer. */
function useInertPage(layer: RefObject<HTMLElement | null>, isOff: boolean) {
  useLayoutEffect(() => {
    if (!isOff) return;
    const isBehind = (element: HTMLElement) =>
      (!element.inert || covers.get(element)) &&
      !element.dataset.liveAnnouncer &&
      !element.contains(layer.current) &&
      !isAbove(element, layer.current);
    const behind = ([...document.body.children] as HTMLElement[]).filter(isBehind);
    const cover = (step: number) => {
      for (const element of behind) {
        const count = (covers.get(element) ?? 0) + step;
        covers.set(element, count);
        element.inert = count > 0;
      }
    };
    cover(1);
    return () => cover(-1);
  }, [layer, isOff]);
}

/**
 * The layer stands at the end of the page, where nothing tells it the direction of text and the colours of its opener's place. A modal one
 * lies over all places, and has the colours of none. Those of a flash message are for its coloured ground alone.
 */
function surroundingsOf(opener: Element | null, modal: boolean) {
  if (!opener) return {};
  const context = modal ? null : opener.closest('[class*="brennui-context-"]:not([class*="brennui-context-flashbar"])');
  return {
    dir: getComputedStyle(opener).direction,
    className: [...(context?.classList ?? [])].find((name) => name.startsWith('brennui-context-')),
  };
}

/**
 * Puts a fixed box at a place in the window. An ancestor with a transform becomes the frame of the fixed boxes in it, so that the place has to
 * be counted from there, and in its scale.
 */
export function placeInWindow(box: HTMLElement, place: { x: number; y: number }) {
  const put = (x: number, y: number) => void Object.assign(box.style, { position: 'fixed', inset: `${y}px auto auto ${x}px` });
  put(0, 0);
  const start = box.getBoundingClientRect();
  put(100, 0);
  const scale = (box.getBoundingClientRect().x - start.x) / 100;
  put((place.x - start.x) / scale, (place.y - start.y) / scale);
}
