/**
 * German texts for access keys, their secrets and certificates. Four texts tell what deleting a
 * certificate would do, depending on what is known of its use: used by {users}, unused, not yet
 * reported by each service, or reported unclearly. "Security.secretsText" quotes the label of
 * "Security.show", so the two must change together. It also tells the reader that a secret is
 * fetched on demand, hidden on leaving the page and never kept, so it has to be reworded if that
 * behaviour changes. Singular and plural of "Zugangsschlüssel" are the same word, hence equal
 * texts under different ids.
 */
export const security = {
  'Security.accessKey': 'Zugangsschlüssel',
  'Security.accessKeys': 'Zugangsschlüssel',
  'Security.accessKeysText': 'Programme erreichen damit Objektspeicher und Rechendienst auf diesem Gerät.',
  'Security.certificateFor': 'Zertifikat für {subject}',
  'Security.certificates': 'Zertifikate',
  'Security.certificatesText':
    'Das Gerät zeigt sie allen, die seine Dienste aufrufen. Speichern Sie eines, damit ein Programm ihm vertraut.',
  'Security.copiedKey': 'Zugangsschlüssel',
  'Security.copiedSecret': 'Geheimnis',
  'Security.deleteAct': 'Zertifikat löschen',
  'Security.deleteTitle': 'Zertifikat für {subject} löschen?',
  'Security.deleteUnclear':
    'Das Gerät meldet nicht eindeutig, was dieses Zertifikat benutzt: Es könnte benutzt werden. Kopien, die Sie gespeichert haben, bleiben, wie sie sind.',
  'Security.deleteUnknown':
    'Noch nicht jeder Dienst hat gemeldet, welches Zertifikat er zeigt: Dieses könnte benutzt werden. Es lässt sich löschen, sobald das bekannt ist, siehe „Dienste“.',
  'Security.deleteUnused': 'Kein Dienst benutzt es. Kopien, die Sie gespeichert haben, bleiben, wie sie sind.',
  'Security.deleteUsed':
    'Benutzt von: {users}. Wer diesem Zertifikat vertraut, verliert sofort die Verbindung. Kopien, die Sie gespeichert haben, bleiben, wie sie sind.',
  'Security.for': 'Für',
  'Security.hidden': 'Verborgen',
  'Security.hide': 'Verbergen',
  'Security.hideSecret': 'Geheimnis von {key} verbergen',
  'Security.locked': 'Entsperren Sie es, um seine Zugangsschlüssel und Zertifikate zu sehen.',
  'Security.noAccessKeys': 'Keine Zugangsschlüssel',
  'Security.noCertificates': 'Keine Zertifikate',
  'Security.notReadable': 'Nicht lesbar',
  'Security.notSaved': 'Zertifikat für {subject} nicht gespeichert',
  'Security.notShown': 'Geheimnis von {key} nicht gezeigt',
  'Security.saveFor': 'Zertifikat für {subject} speichern',
  'Security.saved': 'Zertifikat für {subject} gespeichert',
  'Security.secret': 'Geheimnis',
  'Security.secretsText':
    'Ein Geheimnis wird vom Gerät geholt, wenn Sie „Zeigen“ drücken. Es wird verborgen, wenn Sie diese Seite verlassen, und nie aufbewahrt.',
  'Security.show': 'Zeigen',
  'Security.showSecret': 'Geheimnis von {key} zeigen',
  'Security.validUntil': 'Gültig bis',
};
