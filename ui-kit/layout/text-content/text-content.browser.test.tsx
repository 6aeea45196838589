/*
 * Renders text content in a browser and reads computed styles: a plain link shows a focus outline,
 * and a kit component inside the text keeps its own look.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Kit } from '../../kit.tsx';
import { TextContent } from './text-content.tsx';

test('a link shows that it has the focus, in small print too', async () => {
  const { getByRole } = await render(
    <Kit>
      <TextContent>
        <a href="#manual">Manual</a>
        <small>
          <a href="#times">Times</a>
        </small>
      </TextContent>
    </Kit>,
  );
  for (const name of ['Manual', 'Times']) {
    // Every Tab moves on by one link, so the names above must stand in document order. The second
    // link lies in the small print.
    await userEvent.keyboard('{Tab}');
    const link = getByRole('link', { name }).element();
    expect(document.activeElement).toBe(link);
    expect(getComputedStyle(link)).toMatchObject({ outlineStyle: 'auto', outlineColor: 'rgb(0, 115, 187)' });
  }
});

test('a component in the text keeps its own look', async () => {
  const { getByRole } = await render(
    <TextContent>
      <Button href="#services">Services</Button>
    </TextContent>,
  );
  const button = getByRole('link').element() as HTMLElement;
  // Focused first, so that the look is checked in the state in which a plain link would change.
  button.focus();
  expect(getComputedStyle(button)).toMatchObject({ textDecorationLine: 'none', borderRadius: '2px', color: 'rgb(84, 91, 100)' });
});
