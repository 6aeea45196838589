import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { mergeProps, useTooltip as useAriaTooltip, useOverlayPosition, useTooltipTrigger } from 'react-aria';
import { type TooltipTriggerState, useTooltipTriggerState } from 'react-stately';
import { Layer } from '../../behaviour/layer.tsx';
import { usePlacement } from '../../behaviour/use-placement.ts';
import styles from './tooltip.module.css';

/** Shows a text at a control while the pointer or the focus is on it. The control takes `controlProps`; `tooltip` stands beside it. `show` does not wait. */
export function useTooltip(text: ReactNode, control: RefObject<HTMLElement | null>, placement: 'top' | 'end' = 'top') {
  const settings = { isDisabled: !text, delay: 300, closeDelay: 300, shouldCloseOnPress: false };
  const state = useTooltipTriggerState(settings);
  const { triggerProps, tooltipProps } = useTooltipTrigger(settings, state, control);

  // Without a text nothing tells when the pointer and the focus leave: the next text would show by itself.
  const hide = useEffectEvent(() => {
    if (state.isOpen) state.close(true);
  });
  const isNeeded = Boolean(text);
  useEffect(() => {
    if (!isNeeded) hide();
  }, [isNeeded]);

  const tooltip = text && state.isOpen && (
    <Layer opener={control}>
      <Tooltip control={control} placement={placement} state={state} {...tooltipProps}>
        {text}
      </Tooltip>
    </Layer>
  );
  return { controlProps: triggerProps, tooltip, show: () => state.open(true) };
}

interface TooltipProps {
  control: RefObject<HTMLElement | null>;
  placement: 'top' | 'end';
  state: TooltipTriggerState;
  children: ReactNode;
}

function Tooltip({ control, placement, state, children, ...rest }: TooltipProps) {
  const ref = useRef<HTMLDivElement>(null);
  const { tooltipProps } = useAriaTooltip(rest, state);
  const { overlayProps, updatePosition } = useOverlayPosition({
    targetRef: control,
    overlayRef: ref,
    isOpen: true,
    placement,
    offset: 6,
  });
  usePlacement(ref, control, updatePosition);
  return (
    <div
      {...mergeProps(tooltipProps, overlayProps)}
      ref={ref}
      className={styles.tooltip}
      style={{ ...overlayProps.style, zIndex: undefined }}
    >
      {children}
    </div>
  );
}
