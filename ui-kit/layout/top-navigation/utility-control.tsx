/*
 * Turns one utility record into what stands in the bar: a menu trigger, a link or a primary
 * button, each in a wrapper with the classes for its type. The same component draws the hidden
 * copy that the bar measures, so both must come out equally wide.
 */
import { clsx } from 'clsx';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { inNewWindow } from '../../behaviour/follow.ts';
import { Icon } from '../../display/icon/icon.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useMenuButton } from '../../forms/button-dropdown/menu-button.tsx';
import { Dropdown } from '../../forms/dropdown/dropdown.tsx';
import { useTexts } from '../../texts.ts';
import { Link } from '../link/link.tsx';
import styles from './top-navigation.module.css';
import type { ActionUtility, MenuUtility, Utility } from './utilities.ts';
import { UtilityMenuTrigger, type UtilityMenuTriggerProps } from './utility-menu-trigger.tsx';

interface UtilityControlProps {
  utility: Utility;
  /** Whether it only shows how wide it is. */
  isCopy: boolean;
  /**
   * Set only for the last utility. A menu hands it to its trigger, while links and buttons put it
   * on the wrapper.
   */
  offset: UtilityMenuTriggerProps['offset'];
}

/** A utility in the bar. */
export function UtilityControl({ utility, isCopy, offset }: UtilityControlProps) {
  const { type, text, icon, iconOnly } = utility;
  if (type === 'menu') {
    // One set of props for the trigger in the bar and the one in the copy keeps their widths
    // equal. With only an icon, the text becomes the label, so the control still has a name.
    const look = { icon, offset, 'aria-label': iconOnly ? text : undefined, children: iconOnly ? undefined : text };
    return (
      <div ref={passFocusOn} className={clsx(styles['utility-wrapper'], styles['utility-type-menu-dropdown'])}>
        {isCopy ? <UtilityMenuTrigger {...look} /> : <MenuControl {...look} utility={utility} />}
      </div>
    );
  }
  // These are drawn in full in the copy too, where `inert` keeps them out of reach. Only menus
  // need a plainer version there, to avoid a second menu behind the trigger.
  const Action = type === 'link' ? LinkControl : ButtonControl;
  return (
    <div
      ref={passFocusOn}
      className={clsx(styles['utility-wrapper'], styles[`utility-type-button-${type}`], offset && styles[`offset-right-${offset}`])}
    >
      <Action {...utility} />
    </div>
  );
}

function MenuControl({ utility, ...look }: UtilityMenuTriggerProps & { utility: MenuUtility }) {
  // Gives the props that make the trigger open the menu, and the menu itself to render beside it.
  // The props are spread after the look, so they win over it.
  const { attributes, menu } = useMenuButton({
    items: utility.items,
    header: utility.header,
    variant: 'menu-trigger',
    renderMenu: (content, opener, onClose) => (
      <Dropdown opener={opener} onClose={onClose} fitContent>
        {content}
      </Dropdown>
    ),
  });
  return (
    <>
      <UtilityMenuTrigger {...look} {...attributes} />
      {menu}
    </>
  );
}

/**
 * The icon gets its extra class only when there are words beside it.
 */
const LinkControl = ({ text, icon, iconOnly, href, external, onClick }: ActionUtility) => (
  <Link variant="top-navigation" href={href} external={external} onClick={onClick} aria-label={iconOnly ? text : undefined}>
    {!iconOnly && text}
    {icon && <Icon name={icon} height="line" className={clsx(!iconOnly && styles['utility-link-icon'])} />}
  </Link>
);

function ButtonControl({ text, icon, iconOnly, href, external, onClick }: ActionUtility) {
  // Needed for an external button only, but a hook must run at every render, so it cannot stand
  // inside the condition.
  const texts = useTexts();
  return (
    <Button
      {...(external && inNewWindow(texts))}
      variant="primary"
      icon={icon}
      endIcon={external ? 'external' : undefined}
      href={href}
      noWrap
      onClick={onClick}
      aria-label={iconOnly ? text : undefined}
    >
      {!iconOnly && text}
    </Button>
  );
}
