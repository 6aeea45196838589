/*
 * A dropzone with a file input inside, where both ways of choosing a file end in the same status
 * line.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FileInput } from '../file-input/file-input.tsx';
import { Dropzone } from './dropzone.tsx';

/**
 * Spreads first, because a file input gives a `FileList`, which can be iterated but has no `map`.
 */
const names = (files: Iterable<File>) => [...files].map(({ name }) => name).join(', ');

export default function Dropzones() {
  const [said, say] = useState('Drop an update package here');
  const take = (files: Iterable<File>) => say(`${names(files)} is ready.`);
  return (
    <Row name="For one file">
      <Dropzone
        accept=".zip"
        onFiles={take}
        onRefuse={(files) => say(`${names(files)} cannot be used. Drop one .zip file.`)}
        style={{ inlineSize: 400 }}
      >
        <span role="status">{said}</span>
        <FileInput accept=".zip" onChange={({ target }) => take(target.files ?? [])}>
          Choose file
        </FileInput>
      </Dropzone>
    </Row>
  );
}
