/**
 * German texts for what can go wrong, as pairs of ".title" and ".text" under one name. Some names
 * have further endings for a special case: those with ".lasting" say that Tessary goes on trying,
 * where ".text" asks the reader to try again or act. Names in braces must match the English ones.
 * In "Problem.noSpeaker.text" {count} picks the sentence: 0 says that none can be confirmed, 1
 * takes "bestätigt", and 3 takes "bestätigen". Words in „“ such as „Adresse ändern“ and „Dienste“
 * name what the reader looks for on the page, so they must change together with those labels.
 */
export const problems = {
  'Problem.alreadyListed.title': 'Dieses Gerät steht schon in Ihrer Liste',
  'Problem.alreadyListed.text': 'Es heißt {name}.',
  'Problem.badAccount.title': 'Das Konto auf diesem Computer funktioniert nicht',
  'Problem.badAccount.text': 'Grund (englisch): {message}',
  'Problem.badAddress.title': '{address} ist keine Adresse',
  'Problem.badAddress.text': 'Geben Sie eine Adresse wie 192.0.2.10 oder einen Rechnernamen ein, bei Bedarf mit Port: 192.0.2.10:8443',
  'Problem.busy.title': '{device} ist gerade ausgelastet',
  'Problem.busy.text': 'Es kommen mehr Anfragen, als sich beantworten lassen. Versuchen Sie es in einer Minute noch einmal.',
  'Problem.busy.lasting': 'Es hat mehr zu beantworten, als es schafft. Tessary versucht es weiter.',
  'Problem.cancelled.title': 'Das wurde abgebrochen',
  'Problem.cancelled.text': 'Sie können es neu beginnen.',
  'Problem.certificate.title': '{device} zeigt ein anderes Zertifikat',
  'Problem.certificate.text':
    'Wurde es erneuert, dann fragen Sie den, der das Gerät betreut, nach dem Fingerabdruck: Ist es derselbe, vertrauen Sie dem Zertifikat wieder. Wenn nicht, steht vielleicht jemand zwischen Ihnen und dem Gerät: Hören Sie hier auf.',
  'Problem.emptyFile.title': 'Es kam eine leere Datei',
  'Problem.emptyFile.text': '{device} hatte eine mit Inhalt angekündigt. Versuchen Sie es in einer Minute noch einmal.',
  'Problem.endlessList.text': 'Tessary liest sie nicht weiter. Versuchen Sie es später noch einmal.',
  'Problem.endlessList.title': '{device} sendet eine Liste ohne Ende',
  'Problem.failed.title': 'Bei {device} ist ein Fehler aufgetreten',
  'Problem.failed.text': '{device} meldet: „{message}“ Versuchen Sie es in einer Minute noch einmal.',
  'Problem.foundKeys.title': 'Ein Zugangsschlüssel kommt aus dem Netz',
  'Problem.foundKeys.text':
    'Dieser Computer hat keinen Zugangsschlüssel, aber das Netz bietet einen an. Auf einer Maschine, die bei Brenn läuft, ist das richtig. Überall sonst gehört er vielleicht einem Fremden, der dann sieht, was Sie tun.',
  'Problem.lostAccount.title': 'Tessary weiß nicht mehr, welches Konto Sie gewählt haben',
  'Problem.lostAccount.text': 'Die Datei, in der es stand, ist beschädigt. Wählen Sie das Profil in den Einstellungen noch einmal.',
  'Problem.maybeListed.title': 'Das ist vielleicht {name} aus Ihrer Liste',
  'Problem.maybeListed.text':
    'Sein Zertifikat beweist es nicht. Ist es {name}, dann wählen Sie „Adresse ändern“ im Menü von {name}. Wenn nicht, gibt sich eines der beiden nur dafür aus: Hören Sie hier auf, oder vergessen Sie zuerst {name}, wenn Sie diesem mehr trauen.',
  'Problem.nameNotFound.title': '{device} antwortet nicht',
  'Problem.nameNotFound.text':
    '{name} wurde nicht gefunden. Entweder hat dieser Computer keine Internetverbindung, oder die Region ist falsch geschrieben, oder die Domain in seinen Umgebungsvariablen. Tessary versucht es weiter.',
  'Problem.noAccount.title': 'Fernverwaltete Geräte brauchen ein Konto bei Brenn',
  'Problem.noAccount.text':
    'Tragen Sie einen Zugangsschlüssel in die Datei credentials dieses Computers ein, und wählen Sie dann sein Profil in den Einstellungen.',
  'Problem.noAddress.title': 'Das Netz hat noch keine Adresse vergeben',
  'Problem.noAddress.text':
    'Die neue Schnittstelle wartet auf eine: Versuchen Sie es in einer Minute noch einmal. Vergibt Ihr Netz keine, dann wählen Sie eine feste Adresse.',
  'Problem.noCompute.title': 'Der Rechendienst läuft auf {device} nicht',
  'Problem.noCompute.text': 'Starten Sie den Rechendienst unter „Dienste“.',
  'Problem.noDomain.title': 'Tessary weiß nicht, wo Brenn antwortet',
  'Problem.noDomain.text':
    'Die Umgebungsvariable {setting} ist auf diesem Computer nicht gesetzt. Setzen Sie sie auf die Domain, unter der Brenn antwortet, und starten Sie Tessary neu.',
  'Problem.noSpeaker.title': 'Es ist nicht sicher, welche Geräte zu {device} gehören',
  'Problem.noSpeaker.text':
    '{count, plural, =0 {Keines davon lässt sich jetzt bestätigen.} one {{doubters} bestätigt {speaker} nicht als Mitglied.} other {{doubters} bestätigen {speaker} nicht als Mitglied.}} Nichts wurde gesendet: Wählen Sie, an welches es gehen soll. Eines, das für immer fort ist oder nicht dazugehört, können Sie vergessen.',
  'Problem.notMember.title': 'Es ist nicht sicher, welches Gerät das entfernen würde',
  'Problem.notMember.text':
    '{device} hat an der Adresse dieses Geräts keines mit dieser ID, darum wurde nichts entfernt. Vielleicht gibt es nur vor, ein Mitglied zu sein: Dann vergessen Sie es. Hat es eine neue Adresse, dann ändern Sie zuerst diese in Ihrer Liste.',
  'Problem.notSaved.title': 'Das wurde nicht gespeichert',
  'Problem.notSaved.text':
    'Dieser Computer meldet: „{message}“ Prüfen Sie den Ordner und wer dort schreiben darf, oder wählen Sie einen anderen.',
  'Problem.notSaved.full': 'Die Festplatte dieses Computers ist voll. Schaffen Sie Platz, oder wählen Sie einen anderen Ordner.',
  'Problem.otherDevice.title': 'Statt {device} antwortet ein anderes Gerät',
  'Problem.otherDevice.text':
    '{device} hat wahrscheinlich eine andere Adresse bekommen. Stellen Sie fest, welche, und wählen Sie „Adresse ändern“ in seinem Menü.',
  'Problem.outOfOrder.title': '{device} ist zurzeit nicht verfügbar',
  'Problem.outOfOrder.text':
    'Versuchen Sie es in ein paar Minuten noch einmal. Bleibt es so, schalten Sie das Gerät aus und wieder ein: Danach ist es gesperrt.',
  'Problem.outOfOrder.lasting':
    'Tessary versucht es weiter. Bleibt es so, schalten Sie das Gerät aus und wieder ein: Danach ist es gesperrt.',
  'Problem.outOfReach.title': '{device} hat die neue Adresse {address} übernommen',
  'Problem.outOfReach.text':
    'Dieser Computer erreicht es dort nicht. Ist die Adresse falsch, dann wählen Sie „Adresse ändern“ in seinem Menü, und berichtigen Sie sie über einen anderen Port.',
  'Problem.refused.title': '{device} lehnt das ab',
  'Problem.refused.text': '{device} meldet: {message}',
  'Problem.silent.title': '{device} antwortet nicht',
  'Problem.silent.text': 'Prüfen Sie Strom und Netzwerkkabel.',
  'Problem.silent.restarting': '{device} startet neu. Sie sehen den letzten Stand ({time}).',
  'Problem.silent.shutDown':
    '{device} wurde heruntergefahren. Zum Starten drücken Sie seinen Einschaltknopf. Sie sehen den letzten Stand ({time}).',
  'Problem.silent.since': 'Sie sehen den letzten Stand ({time}). Prüfen Sie Strom und Netzwerkkabel. Tessary versucht es weiter.',
  'Problem.silentCompute.title': 'Der Rechendienst auf {device} antwortet nicht',
  'Problem.silentCompute.text':
    'Bleibt es so, während das Gerät selbst antwortet, dann halten Sie den Rechendienst unter „Dienste“ an, und starten Sie ihn wieder.',
  'Problem.unencrypted.title': '{address} ist unverschlüsselt',
  'Problem.unencrypted.text': 'Andere könnten lesen, was Sie senden.',
  'Problem.unexpected.title': 'Das hat nicht geklappt',
  'Problem.unexpected.text': 'Versuchen Sie es noch einmal.',
  'Problem.unexpected.logged': 'Versuchen Sie es noch einmal. Der Grund steht im Protokoll von Tessary, im Ordner {logs}.',
  'Problem.unreadable.title': 'Die Antworten von {device} kommen beschädigt an',
  'Problem.unreadable.text': 'Prüfen Sie das Netzwerkkabel.',
  'Problem.untoldCompute.title': '{device} sagt nicht, wie der Rechendienst erreicht wird',
  'Problem.untoldCompute.text':
    'Er braucht eine Adresse, die unter „Dienste“ steht, und einen Zugangsschlüssel, der unter „Sicherheit“ steht. Eines von beiden fehlt.',
  'Problem.webPage.title': 'Statt einer Antwort kam eine Webseite',
  'Problem.webPage.text': 'Vielleicht ist es die Anmeldeseite eines Netzes. Öffnen Sie diese Seite zuerst in einem Browser.',
  'Problem.webPage.lasting':
    'Öffnen Sie die Adresse des Geräts in einem Browser. Sollen Sie sich anmelden, dann tun Sie das. Hat jetzt etwas anderes diese Adresse, dann wählen Sie „Adresse ändern“ im Menü des Geräts. Tessary versucht es weiter.',
};
