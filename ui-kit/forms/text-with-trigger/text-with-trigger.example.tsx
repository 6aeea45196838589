/*
 * Shows texts with a copy button in the gallery, one of them in a box that is too narrow for it.
 */
import { Row } from '../../gallery/row.tsx';
import { Box } from '../../layout/box/box.tsx';
import { TextWithTrigger } from './text-with-trigger.tsx';

export default function TextsWithTrigger() {
  return (
    <>
      <Row name="An address">
        <Box>
          <TextWithTrigger icon="copy" action="Copy address" onTrigger={() => copy('10.20.4.60', 'Address')}>
            10.20.4.60
          </TextWithTrigger>
        </Box>
      </Row>
      <Row name="An id that is longer than its place">
        <Box style={{ inlineSize: 160, outline: '1px dotted' }}>
          <TextWithTrigger icon="copy" action="Copy device ID" onTrigger={() => copy('d-3f9c21a7e4b05d8812aa6c0f7e19', 'Device ID')}>
            d-3f9c21a7e4b05d8812aa6c0f7e19
          </TextWithTrigger>
        </Box>
      </Row>
    </>
  );
}

/**
 * A refused copy gives a text as well instead of failing. The trigger waits for this promise, and
 * a rejection would leave it with nothing to show or announce.
 */
const copy = (text: string, name: string) =>
  navigator.clipboard.writeText(text).then(
    () => `${name} copied`,
    () => `${name} not copied. Select it and copy it by keyboard.`,
  );
