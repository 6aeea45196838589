/*
 * Shows the stack in both directions with each of its eight gaps, and then in each way to align
 * its children. The lists of values drive the rows, so a new size or place only has to be added
 * there.
 */
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { SpacingStack } from './spacing-stack.tsx';

const sizes = ['xxxs', 'xxs', 'xs', 's', 'm', 'l', 'xl', 'xxl'] as const;
/**
 * Without a value the children fill the stack. That case has no name of its own, so its key below
 * is fill.
 */
const places = [undefined, 'start', 'center', 'end'] as const;

export default function SpacingStacks() {
  return (
    <>
      {(['horizontal', 'vertical'] as const).map((direction) => (
        <Row key={direction} name={`Sizes, ${direction}`}>
          {sizes.map((size) => (
            <SpacingStack key={size} direction={direction} size={size}>
              <Button>Start</Button>
              <Button>Stop</Button>
            </SpacingStack>
          ))}
        </Row>
      ))}
      <Row name="Filling the stack, at its start, in its middle, at its end">
        {places.map((align) => (
          <SpacingStack key={align ?? 'fill'} align={align}>
            <Button fullWidth>Start</Button>
            <Button fullWidth>Start file share</Button>
          </SpacingStack>
        ))}
      </Row>
    </>
  );
}
