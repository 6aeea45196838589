/*
 * Shows the text field in the gallery: its states, the search field with and without a text, a
 * button at the end, square corners and colours of its own. The fields with a status differ from
 * the others by that prop alone, as nothing here checks their text.
 */
import { Row } from '../../gallery/row.tsx';
import { Button } from '../button/button.tsx';
import { Input } from './input.tsx';

/**
 * No field gets a `value`, so each can be typed in without state here. The search fields that
 * begin with a text show their clear button at once, the empty ones only after typing.
 */
export default function Inputs() {
  return (
    <>
      <Row name="States">
        <Input aria-label="Name" defaultValue="Harbour gate 4" />
        <Input aria-label="Empty" placeholder="Name of the device" />
        <Input aria-label="Read-only" defaultValue="d-3f9c21a7e4b0" readOnly />
        <Input aria-label="Disabled" defaultValue="Harbour gate 4" disabled />
        <Input aria-label="Disabled and empty" placeholder="Name of the device" disabled />
        <Input aria-label="Invalid" defaultValue="10.20.4.600" status="invalid" />
        <Input aria-label="Warning" defaultValue="10.20.4.60" status="warning" />
      </Row>
      <Row name="Search, and a control at the end">
        <Input aria-label="Search" type="search" placeholder="Find devices" />
        <Input aria-label="Search with a text" type="search" defaultValue="harbour" />
        <Input aria-label="Search without a hit" type="search" defaultValue="harbor" status="invalid" />
        <Input
          aria-label="Date"
          defaultValue="2026/12/23"
          endControl={<Button variant="inline-icon-pointer-target" icon="calendar" aria-label="Choose a date" />}
        />
      </Row>
      <Row name="Square corners, and another look">
        <Input aria-label="Square" type="search" squareCorners placeholder="Find services" />
        <Input
          aria-label="Another look"
          defaultValue="Harbour gate 4"
          look={{ 'background-default': '#f2e9fb', 'border-color-default': '#5b2a86', 'color-default': '#45206a' }}
        />
      </Row>
    </>
  );
}
