/**
 * German texts for the answers to a first call at an address: silence, something that is no
 * device, another device, an unknown certificate, or a way without encryption. The last two come
 * with a sentence to agree to and a hint for when the box is not ticked. In "Connect.silent.text"
 * the value of {model} picks the end of the sentence: "Pelliq" gives "Ihr Netzwerk ihm diese
 * Adresse gegeben hat", and a value other than the two named takes the "other" branch, which must
 * stay. Names in braces are keys and are not translated.
 */
export const connect = {
  'Connect.addressHint': 'Eine Adresse wie 192.0.2.10 oder ein Rechnername, bei Bedarf mit Port: 192.0.2.10:8443',
  'Connect.certificate.agree': 'Ich vertraue diesem Zertifikat für {address}',
  'Connect.certificate.notAgreed': 'Vergewissern Sie sich, dass es das Zertifikat Ihres Geräts ist, und setzen Sie dann diesen Haken.',
  'Connect.certificate.text':
    'Dieser Computer weiß nicht, wer das Zertifikat des Geräts ausgestellt hat. Vertrauen Sie ihm, wenn das Gerät am Kabel vor Ihnen steht oder wenn Ihnen der, der es betreut, denselben Fingerabdruck nennt.',
  'Connect.certificate.title': 'Das Gerät antwortet. Ist es Ihres?',
  'Connect.noAddress': 'Geben Sie die Adresse des Geräts ein.',
  'Connect.noDevice.text': 'Unter {address} antwortet etwas anderes. Prüfen Sie die Adresse.',
  'Connect.noDevice.title': 'Das ist kein Korrin oder Pelliq',
  'Connect.otherDevice.text': 'Prüfen Sie die Adresse.',
  'Connect.otherDevice.title': 'Unter {address} antwortet ein anderes Gerät',
  'Connect.silent.text':
    'Prüfen Sie, ob es eingeschaltet und angeschlossen ist und ob {model, select, Korrin {das die Adresse auf seinem Display ist} Pelliq {Ihr Netzwerk ihm diese Adresse gegeben hat} other {das seine Adresse ist}}.',
  'Connect.silent.title': 'Unter {address} antwortet kein Gerät',
  'Connect.unencrypted.agree': 'Ich weiß, dass andere lesen können, was an {address} geht',
  'Connect.unencrypted.notAgreed': 'Lassen Sie „http://“ weg, oder setzen Sie diesen Haken, um weiterzumachen.',
  'Connect.unencrypted.text':
    'Jeder auf dem Weg zum Gerät könnte lesen, was Sie senden, auch seine Entsperrdaten. Lassen Sie „http://“ weg, damit es verschlüsselt wird.',
  'Connect.unencrypted.title': 'Diese Adresse ist unverschlüsselt',
};
