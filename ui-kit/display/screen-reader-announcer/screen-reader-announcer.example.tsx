/*
 * Filters a short list as one types and has the number of matches read out.
 */
import { useState } from 'react';
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { ScreenReaderAnnouncer } from './screen-reader-announcer.tsx';

const devices = ['Harbour 3', 'Harbour 4', 'Pier 9'];

export default function ScreenReaderAnnouncers() {
  const [text, setText] = useState('');
  // An empty text matches all three devices, yet the announcer then stays empty. Typing "har"
  // finds two, and "2 devices match" is read.
  const found = devices.filter((device) => device.toLowerCase().includes(text.toLowerCase()));
  return (
    <Row name="Says how many devices match">
      <Input type="search" aria-label="Find devices" value={text} onChange={({ target }) => setText(target.value)} />
      <ScreenReaderAnnouncer>{text && `${found.length} devices match`}</ScreenReaderAnnouncer>
      {found.join(', ')}
    </Row>
  );
}
