/*
 * Shows `KeyValuePairs` in the gallery alone, in columns and as groups beside each other. `Device`
 * is one set of facts that the first two rows share, so that only the columns and the width differ
 * between its copies. The groups have pairs of their own, with a header, and one pair that holds
 * two values.
 */
import { TextWithTrigger } from '../../forms/text-with-trigger/text-with-trigger.tsx';
import { Row } from '../../gallery/row.tsx';
import { Box } from '../../layout/box/box.tsx';
import { ColumnLayout } from '../../layout/column-layout/column-layout.tsx';
import { Link } from '../../layout/link/link.tsx';
import { ProgressBar } from '../progress-bar/progress-bar.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { KeyValuePairs, type KeyValuePairsProps, Pair } from './key-value-pairs.tsx';

/**
 * Both outcomes turn into a text, so a refused write does not reject: the promise gives the words
 * to show either way. The second text tells the operator how to go on without the clipboard.
 */
const copy = (text: string) =>
  navigator.clipboard.writeText(text).then(
    () => 'Copied',
    () => 'Not copied. Select it and copy it by keyboard.',
  );

/**
 * Passes on everything but the children, which it sets itself. The pairs cover the kinds of value:
 * plain text, text with a button, a label with an info link, a status and a bar.
 */
const Device = (props: Omit<KeyValuePairsProps, 'children'>) => (
  <KeyValuePairs {...props}>
    <Pair label="Model">Korrin</Pair>
    <Pair label="Address">
      <TextWithTrigger icon="copy" action="Copy address" onTrigger={() => copy('10.20.4.31')}>
        10.20.4.31
      </TextWithTrigger>
    </Pair>
    <Pair
      label="Certificate"
      info={
        <Link variant="info" href="#certificates" aria-label="Info about certificates">
          Info
        </Link>
      }
    >
      Valid until 2 Nov 2026
    </Pair>
    <Pair label="State">
      <StatusLabel type="success">Unlocked</StatusLabel>
    </Pair>
    <Pair label="Storage">
      <ProgressBar share value={0.94} color="red" aria-label="Storage" />
    </Pair>
  </KeyValuePairs>
);

/**
 * The two copies in the second row both ask for three columns. The one of 300 pixels has room for
 * two, so it shows how the pairs fall back.
 */
export default function KeysAndValues() {
  return (
    <>
      <Row name="One column">
        <Device style={{ inlineSize: 320 }} />
      </Row>
      <Row name="Three columns where there is room">
        <Device columns={3} style={{ inlineSize: '100%' }} />
        <Device columns={3} style={{ inlineSize: 300 }} />
      </Row>
      <Row name="Groups">
        <ColumnLayout columns={2} style={{ inlineSize: '100%' }}>
          <KeyValuePairs columns={2} header={<Box variant="h3">Software</Box>}>
            <Pair label="Installed">4.2.1</Pair>
            <Pair label="Latest">4.3.0</Pair>
            <Pair label="Last check">14:40</Pair>
          </KeyValuePairs>
          <KeyValuePairs header={<Box variant="h3">Capacity</Box>}>
            <Pair label="Processors">28 of 52</Pair>
            <Pair label="Memory">
              <ProgressBar share variant="key-value" label="Instances" value={0.46} />
              <ProgressBar share variant="key-value" label="Services" value={0.12} />
            </Pair>
          </KeyValuePairs>
        </ColumnLayout>
      </Row>
    </>
  );
}
