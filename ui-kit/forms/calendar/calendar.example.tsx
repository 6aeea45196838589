/*
 * Shows two calendars side by side for the gallery, each keeping its own chosen date.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { Calendar, type CalendarProps } from './calendar.tsx';

function Example(props: Partial<CalendarProps>) {
  const [value, setValue] = useState(props.value);
  // The fixed `today` keeps the picture the same on any day. `value` and `onChange` follow the
  // spread, so the state wins over the initial props.
  return <Calendar today="2026-03-10" {...props} value={value} onChange={setValue} />;
}

export default function Calendars() {
  return (
    <Row name="With days that cannot be chosen, and dense">
      <Example value="2026-03-18" isDateEnabled={(date) => date >= '2026-03-05' && date <= '2026-04-02'} />
      <Example dense />
    </Row>
  );
}
