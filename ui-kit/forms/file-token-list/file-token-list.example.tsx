/*
 * Shows chosen files in each layout of the list, with pictures, sizes, dates, an error, a warning
 * and a running upload. Each `Files` starts from the same examples but has its own state, so a
 * removal in one list leaves the others as they are.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import type { ChosenFile } from './file-token.tsx';
import { FileTokenList, type FileTokenListProps } from './file-token-list.tsx';

/**
 * Months count from 0, so this is 8 March 2026, 14:30 UTC.
 */
const lastModified = Date.UTC(2026, 2, 8, 14, 30);
/**
 * Zero bytes fill the file up to the size that is to be shown: 4,300,000 of them read as 4.3 MB.
 */
const file = (name: string, size: number) => new File([new Uint8Array(size)], name, { lastModified });
const picture = new File(
  ['<svg xmlns="http://www.w3.org/2000/svg" width="90" height="60"><path fill="#067a94" d="M0 0h90v60H0z"/></svg>'],
  'harbour-gate-4.svg',
  { type: 'image/svg+xml', lastModified },
);

/**
 * The third file calls itself a PNG but holds plain text, so its thumbnail fails to load and its
 * `alt` text has to do.
 */
const examples: ChosenFile[] = [
  { file: file('update-4.3.0.zip', 4_300_000) },
  { file: picture },
  { file: new File(['no picture'], 'a-picture-that-cannot-be-shown-of-the-north-gate.png', { type: 'image/png', lastModified }) },
  { file: file('manifest.bin', 512), busy: 'Uploading' },
  { file: file('manifest-old.bin', 512), error: 'This manifest belongs to another device.' },
  { file: file('log.txt', 82_000), warning: 'The log is older than a week.' },
];

function Files(props: Partial<FileTokenListProps>) {
  const [files, setFiles] = useState(examples);
  return (
    <FileTokenList
      aria-label="Chosen files"
      {...props}
      files={files}
      onRemove={(removed) => setFiles(files.filter((chosen) => chosen.file !== removed))}
    />
  );
}

export default function FileTokenLists() {
  return (
    <>
      <Row name="Horizontal">
        <Files layout="horizontal" />
      </Row>
      <Row name="Grid, with all that there is to show">
        <div style={{ inlineSize: '100%' }}>
          <Files layout="grid" showSize showLastModified showThumbnail />
        </div>
      </Row>
      <Row name="Vertical, and read-only">
        <Files showSize />
        <Files showSize readOnly />
      </Row>
    </>
  );
}
