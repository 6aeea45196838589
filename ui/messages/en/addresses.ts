/** How interfaces get their addresses. */
export const addresses = {
  'Address.address': 'Address',
  'Address.assignment': 'Address assignment',
  'Address.assignment.DHCP': 'DHCP',
  'Address.assignment.STATIC': 'Static address',
  'Address.createNew': 'Create new',
  'Address.isNone': '{value} is not an address. It needs four numbers from 0 to 255, like 192.0.2.10.',
  'Address.mask': 'Subnet mask',
  'Address.maskHasGap': 'No mask has a gap like this. Did you mean {meant}?',
  'Address.noHost': '{value} is no address and no range. Type one like 10.20.9.14 or 10.20.4.0/24.',
  'Address.noList': 'The device does not list its virtual interfaces. Create a new one, or wait: Tessary goes on asking.',
  'Address.noMask': '{value} is no subnet mask. Most networks use 255.255.255.0.',
  'Address.noneFree': 'No virtual interface is free on this port. Create a new one, or choose another port.',
  'Address.port': 'Port {number}',
  'Address.useExisting': 'Use existing',
  'Address.virtualInterface': 'Virtual interface',
};
