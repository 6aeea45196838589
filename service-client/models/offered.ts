/** The services that each process offers, by service key. Their documents lie on disk once, for all processes. */
export const offered = {
  bridge: ['virradevicemanagement', 'korrin', 'perrow', 'grell', 'velsign', 'ruxel', 'lodix', 'lodixcontrol', 'vantro'],
  main: ['perrow'],
} as const;
