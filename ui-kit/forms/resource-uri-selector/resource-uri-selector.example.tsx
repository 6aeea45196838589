/*
 * Shows the selector for an image at full width, and in a narrow place with an error. Each `Image`
 * keeps its own URI and version, and the dialog of both offers the same two resources.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { ResourceUriSelector } from './resource-uri-selector.tsx';

/**
 * `as const` keeps each `cells` a tuple. As a plain `string[]` it would not fit the dialog's type,
 * which demands a first cell.
 */
const images = [
  { uri: 'image:gate-camera', cells: ['Gate camera', '3 versions'] },
  { uri: 'image:web-cache', cells: ['Web cache', '2 versions'] },
] as const;

export default function ResourceUriSelectors() {
  return (
    <>
      <Row name="An image">
        <Image />
      </Row>
      <Row name="With an error, in a narrow place">
        <Image width={340} error="There is no such image." />
      </Row>
    </>
  );
}

function Image({ width, error }: { width?: number; error?: string }) {
  // The type is written out because `version` has to be optional: inferred from the start value it
  // would be required, and `setImage` could not take a URI alone.
  const [image, setImage] = useState<{ uri: string; version?: string }>({ uri: 'image:gate-camera', version: '3' });
  return (
    <FieldWrapper label="Image" group error={error} style={{ inlineSize: width ?? '100%' }}>
      <ResourceUriSelector
        value={image}
        onChange={setImage}
        versions={['1', '2', '3'].map((value) => ({ value }))}
        browse={{
          header: 'Choose an image',
          columns: ['Name', 'Versions'],
          resources: images,
          empty: 'No images',
          lastUpdated: new Date(2026, 11, 22, 14, 30),
        }}
      />
    </FieldWrapper>
  );
}
