/** Widths of the window. `mobile` is what is not `desktop`, so that no fraction of a pixel lies between them. Any two can be joined by `and`. */
export const breakpoints = {
  desktop: '(min-width: 689px)',
  mobile: '(not (min-width: 689px))',
  wide: '(min-width: 993px)',
  narrow: '(not (min-width: 993px))',
};
