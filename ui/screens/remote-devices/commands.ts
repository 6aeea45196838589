/** What can be done with devices from afar, and what texts say of it. */
export const commands = {
  unlock: {
    task: 'RemoteDevices.unlockTask',
    title: 'RemoteDevices.unlockTitle',
    text: 'RemoteDevices.unlockText',
    notDone: 'RemoteDevices.notUnlocked',
    done: { type: 'success', content: 'RemoteDevices.unlocked' },
  },
  reboot: {
    task: 'RemoteDevices.rebootTask',
    title: 'RemoteDevices.rebootTitle',
    text: 'RemoteDevices.rebootText',
    notDone: 'RemoteDevices.notRebooted',
    done: { type: 'info', content: 'RemoteDevices.rebooted' },
  },
} as const;

export type Command = keyof typeof commands;
