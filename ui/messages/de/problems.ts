export const problems = {
  'Problem.alreadyListed.title': 'Dieses Gerät steht schon in Ihrer Liste',
  'Problem.alreadyListed.text': 'Es heißt {name}.',
  'Problem.badAddress.title': '{address} ist keine Adresse',
  'Problem.badAddress.text': 'Geben Sie eine Nummer wie 192.0.2.10 oder einen Rechnernamen ein. Ein Port kann folgen.',
  'Problem.cancelled.title': 'Das wurde abgebrochen',
  'Problem.cancelled.text': 'Sie können es neu beginnen.',
  'Problem.certificate.title': '{device} zeigt ein anderes Zertifikat',
  'Problem.certificate.text':
    'Wurde es erneuert, dann vergleichen Sie den Fingerabdruck und vertrauen Sie ihm wieder. Wenn nicht, steht vielleicht jemand zwischen Ihnen und dem Gerät: Hören Sie hier auf.',
  'Problem.endlessList.text': 'Tessary liest sie nicht weiter. Versuchen Sie es später noch einmal.',
  'Problem.endlessList.title': '{device} sendet eine Liste ohne Ende',
  'Problem.failed.title': '{device} hat einen Fehler',
  'Problem.failed.text': 'Versuchen Sie es in einer Minute noch einmal. {device} meldet: {message}',
  'Problem.foundKeys.title': 'Ein Zugangsschlüssel kommt aus dem Netz',
  'Problem.foundKeys.text':
    'Dieser Computer hat keinen Zugangsschlüssel, aber das Netz bietet einen an. Auf einer Maschine, die bei Brenn läuft, ist das richtig. Überall sonst gehört er vielleicht einem Fremden, der dann sieht, was Sie tun.',
  'Problem.maybeListed.title': 'Das ist vielleicht {name} aus Ihrer Liste',
  'Problem.maybeListed.text':
    'Sein Zertifikat beweist es nicht. Ist es {name}, dann wählen Sie „Adresse ändern“ im Menü von {name}. Wenn nicht, gibt es sich nur dafür aus: Hören Sie hier auf.',
  'Problem.noAccount.title': 'Fernverwaltete Geräte brauchen ein Konto bei Brenn',
  'Problem.noAccount.text':
    'Tragen Sie einen Zugangsschlüssel in die Datei credentials dieses Computers ein, und wählen Sie dann sein Profil in den Einstellungen.',
  'Problem.noAddress.title': 'Das Netz hat noch keine Adresse vergeben',
  'Problem.noAddress.text':
    'Die neue Schnittstelle wartet auf eine: Versuchen Sie es in einer Minute noch einmal. Vergibt Ihr Netz keine, dann wählen Sie eine feste Adresse.',
  'Problem.noCompute.title': 'Der Dienst Rechnen läuft auf {device} nicht',
  'Problem.noCompute.text': 'Starten Sie den Dienst Rechnen unter Dienste.',
  'Problem.notSaved.title': 'Das wurde nicht gespeichert',
  'Problem.notSaved.text': 'Prüfen Sie, wer dort schreiben darf, oder wählen Sie einen anderen Ordner. Grund: {message}',
  'Problem.notSaved.full': 'Die Festplatte dieses Computers ist voll. Schaffen Sie Platz, oder wählen Sie einen anderen Ordner.',
  'Problem.otherDevice.title': 'Statt {device} antwortet ein anderes Gerät',
  'Problem.otherDevice.text':
    '{device} hat wahrscheinlich eine andere Adresse bekommen. Stellen Sie fest, welche, und wählen Sie „Adresse ändern“ in seinem Menü.',
  'Problem.refused.title': '{device} lehnt das ab',
  'Problem.refused.text': '{device} meldet: {message}',
  'Problem.silent.title': '{device} antwortet nicht',
  'Problem.silent.text': 'Prüfen Sie Strom und Netzwerkkabel von {device}.',
  'Problem.silent.restarting': '{device} startet neu. Was Sie sehen, ist von {time}.',
  'Problem.silent.shutDown':
    '{device} wurde heruntergefahren. Zum Starten drücken Sie seinen Einschaltknopf. Was Sie sehen, ist von {time}.',
  'Problem.silent.since': 'Was Sie sehen, ist von {time}. Prüfen Sie Strom und Netzwerkkabel. Tessary versucht es weiter.',
  'Problem.unencrypted.title': '{address} ist unverschlüsselt',
  'Problem.unencrypted.text': 'Andere könnten lesen, was Sie senden.',
  'Problem.unexpected.title': 'Das hat nicht geklappt',
  'Problem.unexpected.text': 'Tessary hat den Grund ins Protokoll geschrieben. Versuchen Sie es noch einmal.',
  'Problem.unreadable.title': 'Die Antworten von {device} kommen beschädigt an',
  'Problem.unreadable.text': 'Prüfen Sie das Netzwerkkabel von {device}.',
};
