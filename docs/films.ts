/** The films of the guides, and what is to do in them, step by step. */
export const films = {
  'first-file-share': {
    title: 'From the case to the first shared file',
    steps: {
      model: 'Click “Add device”, and choose the model that stands before you.',
      address: 'Type the address of the device, and a name for your list.',
      trust: 'The device answers. If it is yours, tick the box.',
      material: 'Choose the two files with the unlock material, and click “Unlock”.',
      unlocking: 'Wait a few minutes. The film skips them.',
      hosts: 'Click “Start file share”, and name the computers that may use it.',
      start: 'Click “Start file share” again.',
      share: 'Copy the address, and connect to it on the other computers.',
    },
  },
  'power-cut': {
    title: 'Unlocking after a power cut',
    steps: {
      find: 'The device stands under “Need attention”, as “Locked”. Click “Unlock”.',
      material: 'Choose the two files with the unlock material.',
      unlock: 'Click “Unlock”.',
      leave: 'It takes a few minutes. Go on with something else.',
      news: 'Tessary tells you when the device is unlocked.',
    },
  },
  'launch-instance': {
    title: 'Launching an instance',
    steps: {
      open: 'Open the device, then “Compute”.',
      form: 'Click “Launch instance”, and give it a name.',
      size: 'Choose its image, and a size for which the device has room.',
      launch: 'Click “Launch instance”.',
      run: 'It runs after a moment. Others reach it at this address.',
    },
  },
} as const;
