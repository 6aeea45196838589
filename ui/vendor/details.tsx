import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Container } from '../../ui-kit/layout/container/container.tsx';
import { Header } from '../../ui-kit/layout/header/header.tsx';
import { useIsWide } from '../parts/use-is-wide.ts';
import styles from './details.module.css';

interface DetailsProps {
  title: string;
  /** Whether the operator has asked for them. */
  isChosen: boolean;
  actions?: ReactNode;
  children: ReactNode;
}

/** What is known of a row of the list beside them. In a narrow window they stand under the list, and get the focus when a row is chosen. */
export function Details({ title, isChosen, actions, children }: DetailsProps) {
  const heading = useRef<HTMLHeadingElement>(null);
  const isWide = useIsWide();
  const leadThere = useEffectEvent(() => !isWide && heading.current?.focus());
  useEffect(() => {
    if (isChosen) leadThere();
  }, [isChosen]);
  return (
    <div className={styles.details}>
      <Container
        header={
          <Header ref={heading} actions={actions}>
            {title}
          </Header>
        }
      >
        {children}
      </Container>
    </div>
  );
}
