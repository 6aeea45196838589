/*
 * Gallery page of the status label, with a row for each way in which it varies: type, colour,
 * quiet text, no text, and wrapping. The labels hold no state here, so each one shows just what
 * its props give. The last row puts the same text into equal boxes, so that the ways to wrap can
 * be compared.
 */
import { Row } from '../../gallery/row.tsx';
import { Box } from '../../layout/box/box.tsx';
import { StatusLabel } from './status-label.tsx';

/**
 * The label without text has an iconLabel, because StatusLabel warns if both are missing. The
 * animated one is an error, so its icon shakes while the label fades in. The ways to wrap are
 * declared `as const`, since the prop takes these literals and not any string.
 */
export default function StatusLabels() {
  return (
    <>
      <Row name="Types">
        <StatusLabel type="error">Locked</StatusLabel>
        <StatusLabel type="warning">No answer since 14:32</StatusLabel>
        <StatusLabel type="success">Unlocked</StatusLabel>
        <StatusLabel type="info">Update ready</StatusLabel>
        <StatusLabel type="stopped">Stopped</StatusLabel>
        <StatusLabel type="pending">Unlocking</StatusLabel>
        <StatusLabel type="in-progress">1 of 2 done</StatusLabel>
        <StatusLabel type="loading">Loading instances</StatusLabel>
        <StatusLabel type="not-started">Not started</StatusLabel>
      </Row>
      <Row name="Another colour">
        <StatusLabel type="pending" color="red">
          Waiting for unlock material
        </StatusLabel>
        <StatusLabel type="pending" color="yellow">
          Waiting for internet
        </StatusLabel>
        <StatusLabel type="in-progress" color="blue">
          Installing
        </StatusLabel>
        <StatusLabel type="in-progress" color="green">
          Almost done
        </StatusLabel>
        <StatusLabel type="error" color="grey">
          Failed, and forgotten
        </StatusLabel>
      </Row>
      <Row name="Quiet: only the icon has colour">
        <StatusLabel type="success">
          <Box as="span">Running</Box>
        </StatusLabel>
      </Row>
      <Row name="Without text, and as news">
        <StatusLabel type="error" iconLabel="Critical" />
        <StatusLabel type="error" iconLabel="Critical" animate>
          Storage almost full
        </StatusLabel>
      </Row>
      <Row name="Little room: breaks between words, breaks anywhere, is cut">
        {(['words', 'anywhere', 'never'] as const).map((wrap) => (
          <div key={wrap} style={{ inlineSize: 160, outline: '1px dotted' }}>
            <StatusLabel type="error" wrap={wrap}>
              Failed to start share-192-0-2-10-harbour-warehouse-4
            </StatusLabel>
          </div>
        ))}
      </Row>
    </>
  );
}
