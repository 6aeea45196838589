/**
 * German texts for entering an address. Where an input is turned down, the text repeats it as
 * {value} and adds an example of a right one, or offers a corrected mask as {meant}.
 */
export const addresses = {
  'Address.address': 'Adresse',
  'Address.assignment': 'Adressvergabe',
  'Address.assignment.DHCP': 'DHCP',
  'Address.assignment.STATIC': 'Feste Adresse',
  'Address.isNone': '{value} ist keine Adresse. Sie braucht vier Zahlen von 0 bis 255, wie 192.0.2.10.',
  'Address.mask': 'Subnetzmaske',
  'Address.maskHasGap': 'Keine Maske hat eine solche Lücke. Meinten Sie {meant}?',
  'Address.noHost': '{value} ist weder Adresse noch Bereich. Geben Sie etwas wie 10.20.9.14 oder 10.20.4.0/24 ein.',
  'Address.noMask': '{value} ist keine Subnetzmaske. Die meisten Netze verwenden 255.255.255.0.',
  'Address.port': 'Port {number}',
};
