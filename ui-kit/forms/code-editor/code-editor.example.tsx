/*
 * Shows the code editor on a gallery page: in a form field, with messages from the checker, and
 * read-only. Each editor stands in a small owner that keeps its text, because the editor is
 * controlled. The texts are plain strings, shown but never run.
 */
import { useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { CodeEditor, type CodeEditorProps } from './code-editor.tsx';

/**
 * `$share` stays as written, since a template string replaces only a dollar sign followed by a
 * brace.
 */
const script = `#!/bin/sh
# Mounts the file share of Harbour 3 and starts the model.
share=10.20.4.60:/tides
mount -t nfs "$share" /mnt
if [ -f /mnt/model.tar ]; then
  docker load < /mnt/model.tar
else
  echo "Nothing in $share" >&2
fi
`;

/**
 * The comma after 8443 is not allowed in JSON, which gives the list an error to show.
 */
const settings = `{
  "device": "Harbour 3",
  "ports": [8080, 8443,],
  "share": "10.20.4.60"
}
`;

const rule = `function isSilent(device) {
  const seconds = (Date.now() - device.answeredAt) / 1000;
  return secnds > 4;
}
`;

/**
 * Reads `value` only on the first render; afterwards the typed text counts.
 */
function Example({ value: first, ...rest }: Omit<CodeEditorProps, 'onChange'>) {
  const [value, setValue] = useState(first);
  return <CodeEditor {...rest} value={value} onChange={setValue} />;
}

export default function CodeEditors() {
  return (
    <>
      <Row name="In a field">
        <FieldWrapper
          label="Launch script"
          style={{ inlineSize: '100%' }}
          constraint="The instance runs it when it starts for the first time."
        >
          <Example value={script} language="sh" height={220} />
        </FieldWrapper>
      </Row>
      <Row name="With errors and warnings">
        <Example aria-label="Settings" value={settings} language="json" height={140} />
        <Example aria-label="Rule" value={rule} language="javascript" height={160} />
      </Row>
      <Row name="Read-only">
        <Example aria-label="Script of tide-model" value={script} language="sh" height={120} readOnly />
      </Row>
    </>
  );
}
