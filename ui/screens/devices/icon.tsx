/**
 * Draws small pictures from path data in a box of 16 by 16. Four of them begin with this circle
 * and add their own strokes; the warning draws a triangle instead.
 */
const circle = 'M8 1a7 7 0 1 0 0 14A7 7 0 0 0 8 1Z';

const lines = {
  'status-positive': `${circle}M4.5 7.5 7 10l4-5`,
  'status-negative': `${circle}M5.5 5.5l5 5M10.5 5.5l-5 5`,
  'status-pending': `${circle}M8 4v4H5`,
  'status-in-progress': `${circle}M5 8h.01M8 8h.01M11 8h.01`,
  'status-warning': 'M8 5v4M8 10v2M8 1.5 15 14H1Z',
} as const;

/** A small picture beside the word that says the same. */
export function Icon({ name }: { name: keyof typeof lines }) {
  return (
    <svg className="icon" viewBox="0 0 16 16" aria-hidden="true">
      <path d={lines[name]} />
    </svg>
  );
}
