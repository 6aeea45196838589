/*
 * Shows the error boundary in the gallery: once around a component that can be made to fail, and
 * then its message alone in the forms for content and page frame.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { ErrorBoundary, Failure } from './error-boundary.tsx';

function Services() {
  // The click only sets the state, and the next render throws, because a boundary does not catch
  // what an event handler throws. A retry mounts the component anew with `false`, so it works
  // again.
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) throw new Error('The services failed, as they were told to.');
  return <Button onClick={() => setFailed(true)}>Let the services fail</Button>;
}

export default function ErrorBoundaries() {
  // These messages stand without a boundary, so there is nothing to try again.
  const retry = () => {};
  return (
    <>
      <Row name="Nothing has failed yet">
        <ErrorBoundary>
          <Services />
        </ErrorBoundary>
      </Row>
      <Row name="What it says in the content">
        <div style={{ display: 'grid', gap: 8, inlineSize: 720 }}>
          <Failure onRetry={retry} />
          <Failure onRetry={retry} header="The services cannot be shown." description="You can still use the command line." />
        </div>
      </Row>
      <Row name="In a part of the page frame">
        <Failure onRetry={retry} isFramePart />
      </Row>
    </>
  );
}
