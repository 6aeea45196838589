import type { MouseEvent } from 'react';
import type { GuidePart } from '../../docs/guide.tsx';
import { Link } from '../../ui-kit/layout/link/link.tsx';
import { useTexts } from '../../ui-kit/texts.ts';
import { useText } from '../messages/text.tsx';

/** Opens a document that comes with Tessary, in a small window without the browser's own controls. */
export function DocumentLink({ file, children }: { file: string; children: string }) {
  const show = (event: MouseEvent<HTMLAnchorElement>) => {
    event.preventDefault();
    open(event.currentTarget.href, '', 'popup,noopener,width=800,height=800');
  };
  return (
    <Link variant="primary" href={`./docs/${file}`} aria-description={useTexts().opensInNewWindow} onClick={show}>
      {children}
    </Link>
  );
}

/** Opens the guide at the part that helps here. A device that has not told its model gets that of the Korrin. */
export function GuideLink({ model, part }: { model: string | undefined; part: GuidePart }) {
  const text = useText();
  return <DocumentLink file={`guide-${model === 'Pelliq' ? 'pelliq' : 'korrin'}.html#${part}`}>{text('Guide.open')}</DocumentLink>;
}
