import type { MouseEvent } from 'react';
import { version } from '../../../package.json';
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { useTexts } from '../../../ui-kit/texts.ts';
import { useText } from '../../messages/text.tsx';
import { Copyable } from '../../parts/copyable.tsx';

/** Which Tessary this is, and what there is to read. */
export function About() {
  const text = useText();
  return (
    <Container header={<Header>{text('Settings.about')}</Header>}>
      <KeyValuePairs columns={4}>
        <Pair label={text('Settings.version')}>
          <Copyable value={version} what={text('Settings.copiedVersion')} />
        </Pair>
        <Pair label={text('Settings.guides')}>
          <DocumentLink file="guide-korrin">Korrin</DocumentLink>, <DocumentLink file="guide-pelliq">Pelliq</DocumentLink>
        </Pair>
        <Pair label={text('Settings.news')}>
          <DocumentLink file="version-notes">{text('Settings.versionNotes')}</DocumentLink>
        </Pair>
        <Pair label={text('Settings.workOfOthers')}>
          <DocumentLink file="attributions">{text('Settings.attributions')}</DocumentLink>
        </Pair>
      </KeyValuePairs>
    </Container>
  );
}

/** Opens a document that comes with Tessary, in a small window without the browser's own controls. */
function DocumentLink({ file, children }: { file: string; children: string }) {
  const show = (event: MouseEvent<HTMLAnchorElement>) => {
    event.preventDefault();
    open(event.currentTarget.href, '', 'popup,noopener,width=800,height=800');
  };
  return (
    <Link href={`./docs/${file}.html`} aria-description={useTexts().opensInNewWindow} onClick={show}>
      {children}
    </Link>
  );
}
