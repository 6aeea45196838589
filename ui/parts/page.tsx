import { type ReactNode, useEffect, useRef } from 'react';
import { Header, type HeaderProps } from '../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';

interface PageProps extends Pick<HeaderProps, 'counter' | 'info' | 'actions' | 'description'> {
  title: string;
  children: ReactNode;
}

/** The place whose page was shown last. */
let lastPlace = location.hash;

/** What stands in the frame: a title, and containers under each other. */
export function Page({ title, children, ...header }: PageProps) {
  const heading = useRef<HTMLHeadingElement>(null);
  useEffect(() => {
    // Who has followed a link goes on at the new page's title; who has just opened Tessary begins at the top.
    if (location.hash !== lastPlace) heading.current?.focus({ preventScroll: true });
    lastPlace = location.hash;
  }, []);
  return (
    <SpacingStack size="l">
      <Header variant="h1" ref={heading} {...header}>
        {title}
      </Header>
      {children}
    </SpacingStack>
  );
}
