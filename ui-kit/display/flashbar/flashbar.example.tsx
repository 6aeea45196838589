/*
 * Shows the flashbar with each type of message, stacked, floating and in a narrow slot. Most rows
 * start from the same four messages and go through a wrapper that keeps its own list, so
 * dismissing in one row leaves the others as they are. The message in progress stands in a
 * flashbar of its own, without a way to dismiss it.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { SpacingStack } from '../../layout/spacing-stack/spacing-stack.tsx';
import { ProgressBar } from '../progress-bar/progress-bar.tsx';
import { Flashbar, type FlashbarProps, type FlashMessage } from './flashbar.tsx';

const news: FlashMessage[] = [
  {
    id: 'share',
    type: 'success',
    header: 'File share started',
    content: 'at 10.20.4.60',
    action: <Button variant="link">Copy address</Button>,
  },
  { id: 'restart', header: 'Harbour 3 is restarting', content: 'This takes about five minutes.' },
  { id: 'log', type: 'error', header: 'Log not saved', content: 'The disk of this computer is full.', action: <Button>Try again</Button> },
  { id: 'storage', type: 'warning', content: 'Pier 9 has 2.1 TB left.', action: <Button>Open Pier 9</Button> },
];

export default function Flashbars() {
  // For the row with two messages, slice(2) leaves the log and the storage message. Two is the
  // least that still makes a stack, as a single message is laid out without one.
  return (
    <>
      <Row name="Types">
        <Dismissible items={news} />
        <Flashbar
          style={{ inlineSize: '100%' }}
          items={[
            {
              id: 'upload',
              type: 'in-progress',
              header: 'Uploading 4.3.0 to Pier 9',
              content: <ProgressBar variant="flash" value={0.4} aria-label="Upload" info="about 25 s left" />,
              action: <Button>Cancel upload</Button>,
            },
          ]}
        />
      </Row>
      <Row name="Stacked">
        <Dismissible stacked items={news} />
      </Row>
      <Row name="Stacked, two messages">
        <Dismissible stacked items={news.slice(2)} />
      </Row>
      <Row name="Floating">
        <Dismissible stacked floating items={news} />
      </Row>
      <Row name="Little room">
        <div style={{ inlineSize: 320 }}>
          <Dismissible items={news} />
        </div>
      </Row>
    </>
  );
}

function Dismissible({ items, ...flashbar }: FlashbarProps) {
  // The given messages are only the start. From then on this state decides what is left, and the
  // button below puts a new message at the front, with the time as its id.
  const [left, setLeft] = useState(items);
  const dismiss = (id: string) => setLeft((all) => all.filter((item) => item.id !== id));
  return (
    <SpacingStack size="xs" style={{ inlineSize: '100%' }}>
      <Flashbar {...flashbar} items={left.map((item) => ({ ...item, onDismiss: () => dismiss(item.id) }))} />
      <Button onClick={() => setLeft((all) => [{ id: `${Date.now()}`, type: 'success', header: 'Quarry north is unlocked' }, ...all])}>
        Unlock Quarry north
      </Button>
    </SpacingStack>
  );
}
