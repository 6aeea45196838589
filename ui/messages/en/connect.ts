/** Calling a device at an address where it is not known yet. */
export const connect = {
  'Connect.addressHint': 'A number like 192.0.2.10, or a host name. A port may follow.',
  'Connect.certificate.agree': 'I trust this certificate for {address}',
  'Connect.certificate.notAgreed': 'Compare the fingerprint, then tick this box to go on.',
  'Connect.certificate.text':
    'This computer does not know who signed its certificate. Trust it if the device is in front of you on a cable, or if you can compare this fingerprint.',
  'Connect.certificate.title': 'The device answers. Is it yours?',
  'Connect.noAddress': 'Type the address of the device.',
  'Connect.noDevice.text': 'Something else answers at {address}. Check the address.',
  'Connect.noDevice.title': 'This is no Korrin or Pelliq',
  'Connect.otherDevice.text': 'Check the address.',
  'Connect.otherDevice.title': 'Another device answers at {address}',
  'Connect.silent.text': 'Check that it is switched on and cabled, and that this is the address on its display.',
  'Connect.silent.title': 'No device answers at {address}',
  'Connect.unencrypted.agree': 'I know that others may read what goes to {address}',
  'Connect.unencrypted.notAgreed': 'Leave out “http://”, or tick this box to go on.',
  'Connect.unencrypted.text':
    'Everybody on the way to the device could read what you send, including its unlock material. Leave out “http://” to have it encrypted.',
  'Connect.unencrypted.title': 'This address has no encryption',
};
