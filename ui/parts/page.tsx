import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Header, type HeaderProps } from '../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { findAgain, keepForBack } from '../way-back.ts';
import { ComesAndGoes } from './comes-and-goes.tsx';
import { DialogPlace } from './dialog-place.tsx';

interface PageProps extends Pick<HeaderProps, 'counter' | 'info' | 'actions' | 'description'> {
  title: string;
  /** What is so now, and comes and goes by itself. */
  alerts?: ReactNode;
  children: ReactNode;
}

/** Whether a link was followed since a page last had the focus. */
let hasMoved = false;
addEventListener('hashchange', () => {
  hasMoved = true;
});
// The browser would scroll before the page is there.
history.scrollRestoration = 'manual';
navigation.addEventListener('navigate', () => keepForBack('scroll', scrollY));

/** What stands in the frame: a title, and containers under each other. */
export function Page({ title, alerts, children, ...header }: PageProps) {
  const heading = useRef<HTMLHeadingElement>(null);
  // Before the effects of what is in the page: a form that opens with it takes the focus to its first field.
  useLayoutEffect(() => {
    // After a link the focus goes to the new page's title. When Tessary has just been opened it stays at the top.
    if (hasMoved) heading.current?.focus({ preventScroll: true });
    hasMoved = false;
    scrollTo(0, findAgain('scroll') ?? 0);
  }, []);
  return (
    <DialogPlace>
      <SpacingStack size="l">
        <div>
          <Header variant="h1" ref={heading} {...header}>
            {title}
          </Header>
          <ComesAndGoes className="under-title">{alerts}</ComesAndGoes>
        </div>
        {children}
      </SpacingStack>
    </DialogPlace>
  );
}
