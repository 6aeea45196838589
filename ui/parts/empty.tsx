import type { ReactNode } from 'react';
import { Box } from '../../ui-kit/layout/box/box.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';

interface EmptyProps {
  title: string;
  /** What it would be good for, or what to do. */
  children?: ReactNode;
  action?: ReactNode;
}

/** Stands where there is nothing to show. */
export function Empty({ title, children, action }: EmptyProps) {
  return (
    <Box as="div" textAlign="center" padding={{ vertical: 'm' }}>
      <SpacingStack size="xs" align="center">
        <b>{title}</b>
        {children && <Box color="text-body-secondary">{children}</Box>}
        {action}
      </SpacingStack>
    </Box>
  );
}
