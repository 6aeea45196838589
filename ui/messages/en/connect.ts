/** Calling a device at an address where it is not known yet. */
export const connect = {
  'Connect.addressHint': 'An address like 192.0.2.10 or a host name, with a port if it needs one: 192.0.2.10:8443',
  'Connect.certificate.agree': 'I trust this certificate for {address}',
  'Connect.certificate.notAgreed': 'Make sure that the certificate is that of your device, then tick this box to go on.',
  'Connect.certificate.text':
    'This computer does not know who signed the certificate of the device. Trust it if the device is in front of you on a cable, or if this fingerprint is the one that whoever looks after the device tells you.',
  'Connect.certificate.title': 'The device answers. Is it yours?',
  'Connect.noAddress': 'Type the address of the device.',
  'Connect.noDevice.text': 'Something else answers at {address}. Check the address.',
  'Connect.noDevice.title': 'This is not a Korrin or Pelliq',
  'Connect.otherDevice.text': 'Check the address.',
  'Connect.otherDevice.title': 'Another device answers at {address}',
  'Connect.silent.text':
    'Check that it is switched on and cabled, and that {model, select, Korrin {this is the address on its display} Pelliq {your network gave it this address} other {this is its address}}.',
  'Connect.silent.title': 'No device answers at {address}',
  'Connect.unencrypted.agree': 'I know that others may read what goes to {address}',
  'Connect.unencrypted.notAgreed': 'Leave out “http://”, or tick this box to go on.',
  'Connect.unencrypted.text':
    'Everybody on the way to the device could read what you send, including its unlock material. Leave out “http://” to have it encrypted.',
  'Connect.unencrypted.title': 'This address has no encryption',
};
