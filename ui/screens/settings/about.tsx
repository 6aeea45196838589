/*
 * Renders the settings box with the version of the program and the links to its documents. The
 * version is taken from package.json, so it is not kept a second time here. The component has no
 * state and asks for nothing; it only puts looked-up labels beside fixed file names.
 */
import { version } from '../../../package.json';
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { useText } from '../../messages/text.tsx';
import { Copyable } from '../../parts/copyable.tsx';
import { DocumentLink } from '../../parts/document-link.tsx';

/** Which Tessary this is, and what there is to read. */
export function About() {
  const text = useText();
  // The names Korrin and Pelliq are written out because they stay the same in each language,
  // unlike the other link texts.
  return (
    <Container header={<Header>{text('Settings.about')}</Header>}>
      <KeyValuePairs columns={4}>
        <Pair label={text('Settings.version')}>
          <Copyable value={version} what={text('Settings.copiedVersion')} />
        </Pair>
        <Pair label={text('Settings.guides')}>
          <DocumentLink file="guide-korrin.html">Korrin</DocumentLink>, <DocumentLink file="guide-pelliq.html">Pelliq</DocumentLink>
        </Pair>
        <Pair label={text('Settings.news')}>
          <DocumentLink file="version-notes.html">{text('Settings.versionNotes')}</DocumentLink>
        </Pair>
        <Pair label={text('Settings.workOfOthers')}>
          <DocumentLink file="attributions-window.html">{text('Settings.inWindow')}</DocumentLink>,{' '}
          <DocumentLink file="attributions-computer.html">{text('Settings.besideWindow')}</DocumentLink>
        </Pair>
      </KeyValuePairs>
    </Container>
  );
}
