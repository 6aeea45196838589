/*
 * Shows the alert under gallery rows: its types, two bigger icon sizes, an icon colour given
 * through look, and alerts squeezed into 320 pixels. The first row is the live one: closing the
 * warning clears a state flag that removes it, and a button at the end sends the focus to the
 * error through a ref. The later rows hold no state, and their onDismiss does nothing, so those
 * alerts stay when closed.
 */
import { useRef, useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Link } from '../../layout/link/link.tsx';
import { SpacingStack } from '../../layout/spacing-stack/spacing-stack.tsx';
import { Alert } from './alert.tsx';

export default function Alerts() {
  // Nothing here sets this back to true, so a dismissed warning stays away until the page mounts
  // again.
  const [isShown, setShown] = useState(true);
  // Alert passes this ref with its other props to the inner group, which has tabIndex -1, and not
  // to its root. Without that tabIndex the div could not take the focus from a script.
  const refusal = useRef<HTMLDivElement>(null);
  return (
    <>
      <Row name="Types">
        <SpacingStack size="s" style={{ inlineSize: '100%' }}>
          {isShown && (
            <Alert type="warning" header="Pier 9 does not answer" action={<Button>Try again</Button>} onDismiss={() => setShown(false)}>
              What you see is from 14:32. Check its power and its network cable. Tessary goes on trying.
            </Alert>
          )}
          <Alert type="error" header="File share not started" ref={refusal}>
            Another device already uses 10.20.4.60. Choose another address.
          </Alert>
          <Alert type="success">Harbour 3 is unlocked.</Alert>
          <Alert>
            Version 4.3.0 is ready.{' '}
            <Link variant="primary" href="#updates">
              Open updates
            </Link>
          </Alert>
          <Button onClick={() => refusal.current?.focus()}>Start file share, which fails</Button>
        </SpacingStack>
      </Row>
      <Row name="Bigger icons, and another look">
        {(['medium', 'big'] as const).map((size) => (
          <Alert key={size} type="warning" iconSize={size} header="Quarry north is locked" action={<Button>Unlock</Button>}>
            Unlock it to see and launch instances.
          </Alert>
        ))}
        <Alert look={{ 'icon-color': '#8a3ffc' }}>This icon has a colour of its own.</Alert>
      </Row>
      <Row name="Little room">
        {(['normal', 'big'] as const).map((size) => (
          <Alert
            key={size}
            type="warning"
            iconSize={size}
            header="share-192-0-2-10-harbour-warehouse-4-pier-9"
            action={<Button>Try again</Button>}
            onDismiss={() => {}}
            style={{ inlineSize: 320 }}
          >
            It does not answer.
          </Alert>
        ))}
      </Row>
    </>
  );
}
