/*
 * Shows one text beside two kinds of picture: an inline drawing put through Icon at the height of
 * a line, and a plain svg that brings its own width, height and fills. Both go through the same
 * helper, so only the picture differs between the rows.
 */
import type { ReactNode } from 'react';
import { Row } from '../../gallery/row.tsx';
import { Icon } from '../icon/icon.tsx';
import { CustomIcon } from './custom-icon.tsx';

const ferry = (
  <svg viewBox="0 0 16 16" aria-hidden="true">
    <path className="stroke-linejoin-round" d="M1 10h14l-2 4H3zM4 10V6h8v4M8 6V2" />
  </svg>
);

export default function CustomIcons() {
  return (
    <>
      <Row name="Drawn like the pictures of the kit">
        <BesideText>
          <Icon height="line">{ferry}</Icon>
        </BesideText>
      </Row>
      <Row name="A picture with its own size and colours">
        <BesideText>
          <svg width="40" height="22" viewBox="0 0 40 22" aria-hidden="true">
            <rect width="40" height="22" rx="3" fill="#2b6f8a" />
            <circle cx="32" cy="11" r="4" fill="#ffffff" />
          </svg>
        </BesideText>
      </Row>
    </>
  );
}

/**
 * At 260 px the sentence cannot stay on one line, so the picture stands beside several.
 */
function BesideText({ children }: { children: ReactNode }) {
  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: 8, inlineSize: 260 }}>
      <CustomIcon>{children}</CustomIcon>
      <span>Ferry Iduna leaves at 14:32. Its device answers again in the next harbour.</span>
    </div>
  );
}
