/*
 * Shows the pagination in the states that change its look: at either end, with few or thousands of
 * pages, with an open end, and disabled. Each example keeps its own page, so pressing in one moves
 * no other.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { Pagination, type PaginationProps } from './pagination.tsx';

function Example({ page: first = 1, ...rest }: Partial<PaginationProps>) {
  const [page, setPage] = useState(first);
  // `rest` may replace the 12, but not `page` or `onChange`, which come after it: a page passed in
  // only sets the start.
  return <Pagination pageCount={12} {...rest} page={page} onChange={setPage} />;
}

/** Waits a second for each page. */
function SlowExample() {
  const [page, setPage] = useState(6);
  const [isLoading, setLoading] = useState(false);
  const load = (next: number) => {
    setPage(next);
    // Until the timer ends, presses do nothing, so no second wait can overlap the first.
    setLoading(true);
    setTimeout(() => setLoading(false), 1000);
  };
  return <Pagination pageCount={12} page={page} disabled={isLoading} onChange={load} />;
}

export default function Paginations() {
  return (
    <>
      <Row name="At the start, in the middle, at the end">
        <Example />
        <Example page={6} />
        <Example page={12} />
      </Row>
      <Row name="Few pages, and many">
        <Example pageCount={1} />
        <Example pageCount={4} page={2} />
        <Example pageCount={5000} page={998} />
      </Row>
      <Row name="Without a known end">
        <Example openEnd pageCount={1} />
        <Example openEnd pageCount={12} page={12} />
      </Row>
      <Row name="Disabled, always or while a page loads">
        <Example disabled page={6} />
        <SlowExample />
      </Row>
    </>
  );
}
