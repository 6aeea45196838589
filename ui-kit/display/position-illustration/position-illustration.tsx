import { ClassicPage } from './classic-page.tsx';
import styles from './position-illustration.module.css';
import { RefreshPage } from './refresh-page.tsx';

export interface PositionIllustrationProps {
  position: 'bottom' | 'side';
}

const attributes = {
  version: '1.1',
  xmlns: 'http://www.w3.org/2000/svg',
  xmlnsXlink: 'http://www.w3.org/1999/xlink',
  focusable: false,
} as const;

/** A picture of a page with its split panel, as wide as there is room for. It is for the eye only: name the position beside it. */
export function PositionIllustration({ position }: PositionIllustrationProps) {
  // The stylesheet shows the one that has the look of the page.
  return (
    <>
      <svg
        {...attributes}
        aria-hidden="true"
        viewBox={`0 0 ${position === 'bottom' ? 240 : 239} 134`}
        className={styles['preference-icon--svg']}
      >
        <ClassicPage panel={position} />
      </svg>
      <svg {...attributes} aria-hidden="true" viewBox="0 0 230 128" className={styles['preference-icon-refresh--svg']}>
        <RefreshPage panel={position} />
      </svg>
    </>
  );
}
