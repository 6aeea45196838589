/** What lies over what. Inside one component, 0 to 4 order its parts. */
export const layers = {
  'resize-handle': 10,
  'sticky-table': 798,
  'sticky-scrollbar': 799,
  'sticky-header': 800,
  'drawer-footer': 810,
  'side-panel': 830,
  'bottom-panel': 840,
  notifications: 850,
  'mobile-bar': 1000,
  'mobile-panel': 1001,
  dropdown: 2000,
  modal: 5000,
  portal: 7000,
};
