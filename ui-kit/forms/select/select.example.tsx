/*
 * Shows Select in the gallery: its states, grouped and long lists, a list without options, options
 * drawn by the caller, and the label on the frame. The data stands at the top, and Example gives
 * each control a state of its own, so that all of them can be operated. Selects only arranges
 * these examples in rows.
 */
import { useState } from 'react';
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { Row } from '../../gallery/row.tsx';
import type { Option } from '../options-list/options.ts';
import { Select, type SelectProps } from './select.tsx';

/**
 * The const assertion keeps the literal types, so that an icon stays a definite name and does not
 * widen to string. The entries differ in what they carry, to show rows with and without a
 * description, an icon or a tag.
 */
const services = [
  { value: 'file-share', label: 'File share', description: 'Files for the computers nearby', icon: 'folder' },
  { value: 'compute', label: 'Compute', description: 'Instances that run on the device', icon: 'gen-ai' },
  { value: 'time', label: 'Time server', labelTag: 'Port 123' },
  { value: 'remote', label: 'Remote access', description: 'Needs an activated device', disabled: true },
] as const;

/**
 * The numbers 1 to 3 return in every group, so the group's label goes into the value to keep it
 * unique, as in "Fibre-1" and "Copper-1".
 */
const interfaces = ['Fibre', 'Copper', 'Virtual'].map((label) => ({
  label,
  options: [1, 2, 3].map((number) => ({
    value: `${label}-${number}`,
    label: `${label} ${number}`,
    tags: [`10.20.4.${number}0`, '10 Gbit/s'],
  })),
}));

/**
 * Two groups of 250 make 500 options, enough to show how a long list scrolls. The value counts
 * from 0 and the label from 1: "Ready-0" reads "Image 1, ready".
 */
const images = ['Ready', 'Being imported'].map((label) => ({
  label,
  options: Array.from({ length: 250 }, (_, index) => ({ value: `${label}-${index}`, label: `Image ${index + 1}, ${label.toLowerCase()}` })),
}));

const devices = [
  { value: 'harbour-3', label: 'Harbour 3', description: 'Unlocked' },
  { value: 'harbour-4', label: 'Harbour 4', description: 'Locked' },
  { value: 'warehouse', label: 'Warehouse', description: 'No answer' },
];

/**
 * Serves for the rows and for the control alike. Only the description "Unlocked" is drawn as a
 * success; "Locked" and "No answer" both become warnings.
 */
const drawDevice = ({ label, description }: Option) => (
  <span style={{ display: 'flex', justifyContent: 'space-between' }}>
    {label}
    <StatusLabel type={description === 'Unlocked' ? 'success' : 'warning'}>{description}</StatusLabel>
  </span>
);

function Example(props: Partial<SelectProps>) {
  // The value passed in is just the start; what the operator chooses afterwards lives here.
  const [value, setValue] = useState(props.value);
  return (
    <div style={{ inlineSize: 260 }}>
      <Select options={services} placeholder="Choose a service" {...props} value={value} onChange={setValue} />
    </div>
  );
}

export default function Selects() {
  return (
    <>
      <Row name="States">
        <Example aria-label="Empty" />
        <Example aria-label="Chosen" value="file-share" />
        <Example aria-label="Disabled" value="time" disabled />
        <Example aria-label="Disabled and empty" disabled />
        <Example aria-label="Read-only" value="time" readOnly />
        <Example aria-label="Invalid" value="time" status="invalid" />
        <Example aria-label="Warning" value="time" status="warning" />
      </Row>
      <Row name="Groups, a filter, and a list that still loads">
        <Example aria-label="Interface" options={interfaces} placeholder="Choose an interface" filterPlaceholder="Find interfaces" />
        <Example aria-label="Image" options={images} placeholder="Choose an image" />
        <Example aria-label="Loading" options={[]} placeholder="Choose a device" footer="Loading devices" />
      </Row>
      <Row name="Drawn options">
        <Example
          aria-label="Device"
          options={devices}
          placeholder="Choose a device"
          filterPlaceholder="Find devices"
          renderOption={drawDevice}
          renderValue={(device) => <span style={{ display: 'block', paddingInline: 10 }}>{drawDevice(device)}</span>}
          value="harbour-3"
        />
      </Row>
      <Row name="The label on the frame">
        <Example inlineLabel="Service" value="compute" />
        <Example inlineLabel="Service" value="compute" disabled />
      </Row>
    </>
  );
}
