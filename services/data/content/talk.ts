import { entries } from './texts';

/** Vivanto: late evenings, honest questions. */
export const nachtschicht = entries(`
Erste eigene Wohnung, letzte Nerven | Zwölf Quadratmeter, ein Kühlschrank im Flur und trotzdem das beste Jahr: Lene und Malik über das Ausziehen.
Warum sagen wir immer, es passt schon? | Über das kleine Wort Nein, das zwischen uns und einem freien Wochenende steht.
Liebe auf den dritten Blick | Sie kannten sich elf Jahre, dann kam ein verpasster Zug. Eine Geschichte, die mit Regen beginnt.
Ausbildung abgebrochen – und jetzt? | Tarek war Tischler, Kellner und Student. Heute baut er Gitarren und erzählt, was ihn fast aufgehalten hätte.
Freundschaft auf Distanz | Sprachnachrichten von neun Minuten und ein Treffen im Jahr: wie Nähe ohne Nachbarschaft funktioniert.
Wenn alle heiraten außer dir | Das vierte Hochzeitsbuffet in einem Sommer. Wir reden über Druck, Glück und sehr viel Kartoffelsalat.
Mein Vater, der Influencer | Er ist 61, backt Brot und hat mehr Follower als seine Tochter. Für Noa ist das nicht immer leicht.
Die Sache mit dem Geld | Was verdienst du eigentlich? Vier Leute legen ihre Kontoauszüge auf den Tisch und bleiben befreundet.
Allein reisen für Anfänger | Lissabon, ein Hostelzimmer, null Pläne. Warum Jule nach zwei Tagen heim wollte und sechs Wochen blieb.
Panik im Supermarkt | Regal sieben, die Nudeln, und plötzlich keine Luft mehr. Emil erzählt, wie er sich die Gänge zurückgeholt hat.
Schichtende um vier | Nachtbus, Bäckerei, Sonnenaufgang: Wir begleiten drei Menschen, die schlafen gehen, wenn du aufstehst.
Ich war der schlechteste Mitbewohner der Welt | Eine späte Entschuldigung für Schimmel, Schulden und eine Schildkröte namens Kevin.
Zwei Kinder, ein Bühnentraum | Tagsüber Kita, abends Soundcheck. Ronja singt Schlaflieder, die inzwischen tausend Leute mitsingen.
Was machst du so? | Die langweiligste Frage jeder Party – und neun Wege, sie endlich interessant zu beantworten.
Nüchtern tanzen | Seit 400 Tagen trinkt Sami Wasser im Club. Über Blicke, Bässe und das beste Frühstück am Sonntag.
Schluss machen per Playlist | Achtzehn Songs, kein Wort. Ob das geht? Wir haben beide gefragt: sie und ihn.
Großmutters Handy | Was wir finden, wenn wir Fotos sichern, die nie für uns gedacht waren. Eine leise Folge zum Lachen und Heulen.
Der Sommer, in dem nichts klappte | Prüfung weg, Freund weg, Fahrrad weg. Und dann klingelte es an der Tür.
Kann man Selbstvertrauen üben? | Wir probieren es aus: eine Woche lang jeden Tag eine Sache, die peinlich sein könnte.
Stadtkind auf dem Dorf | Kein Lieferdienst, kein Netz, aber 14 Nachbarn, die wissen, wann du aufstehst.
Dein Gesicht kenn ich doch | Wie es ist, mit zwanzig aus einer Serie bekannt zu sein und dann ganz normal Brötchen zu holen.
Kein Bock auf Karriere | Drei Tage Arbeit, vier Tage Leben: Wer kann sich das leisten, und wer zahlt den Preis?
Geschwister unter sich | Wer durfte mehr, wer musste mehr? Zwei Schwestern rechnen ab und merken, dass es aufgeht.
Mitternacht, offene Leitung | Ihr habt angerufen, wir haben zugehört: sieben Geschichten aus einer einzigen Nacht.
`);

/** QRX 2: people from around the corner. */
export const nebenan = entries(`
Die Frau, die Brücken heil macht | Seit dreißig Jahren klopft Gerda Pohlmann Beton ab. Sie hört, was andere überfahren.
Der letzte Schuster von Altenhagen | Zwischen Leim und Radio repariert Milan Sohlen, die älter sind als seine Kundschaft.
Ein Freibad rettet sich selbst | Die Gemeinde wollte schließen, dann kamen 300 Leute mit Farbeimern. Was daraus geworden ist.
Pommes um Mitternacht | An der Bude von Familie Kraft treffen sich Feuerwehr, Hochzeitspaare und ein pensionierter Richter.
Mit 72 zum ersten Mal Seepferdchen | Hannelore hatte ihr Leben lang Angst vor Wasser. Jetzt schwimmt sie jeden Dienstag.
Der Stadionsprecher, der nie ins Stadion ging | Wie Uwe Lindner ein Verein wurde, obwohl er Fußball nicht mochte.
Ein Dorf zieht um | Der Hof, die Kirche, der Apfelbaum: Familie Terhorst nimmt mit, was sich mitnehmen lässt.
Feuerwehrfrau mit Flugangst | Brennende Dachstühle? Kein Problem. Aber in den Urlaub fährt Svenja nur mit dem Zug.
Die Bienen vom Parkhaus | Auf Deck fünf summt es. Ein Hausmeister erklärt, warum Stadthonig nach Linde schmeckt.
Taxi 114, bitte kommen | 41 Jahre hinter dem Steuer: Ismet kennt jede Abkürzung und die meisten Geheimnisse.
Zwei Bäckereien, eine Straße, kein Krieg | Wie aus Konkurrenten Geschwister wurden, jedenfalls fast.
Das Haus mit den 60 Klavieren | In einer alten Turnhalle rettet Rosa Instrumente, die niemand mehr haben wollte.
Karneval im Krankenwagen | Wer an den tollen Tagen fährt, braucht starke Nerven und ein gutes Kostüm unter der Jacke.
Der Junge, der Züge ansagt | Jonas ist elf und kennt den Fahrplan auswendig. Der Bahnhof hat ihn jetzt eingestellt, für einen Tag.
Pflege, Nachtdienst, Zimmer 9 | Was Schwester Amina um drei Uhr früh erzählt bekommt und warum sie bleibt.
Schrebergarten, Parzelle 12 | Vier Familien, fünf Sprachen und eine Hecke, die genau einen Meter zwanzig hoch sein darf.
Die Postbotin vom Höhenweg | 600 Stufen am Tag. Wer dort wohnt, bekommt nicht nur Briefe.
Vom Pütt auf die Bühne | Früher unter Tage, heute im Chor: Heinz Brammer singt, seit die Zeche schweigt.
Eine Werkstatt für alles | Toaster, Teddys, Tandems: Im Reparaturcafé geht niemand mit leeren Händen.
Die Schleuse von Marienau | Wenn die Schiffe warten, kocht Frau Deller Kaffee. Ein Vormittag am Kanal.
Der Mann mit dem Laubbläser | Er weiß, dass ihn keiner mag. Wir haben ihn trotzdem begleitet und manches verstanden.
Sieben Enkel, ein Moped | Opa Karl bringt allen das Fahren bei. Auf demselben Feldweg, mit demselben Helm.
Aufgewachsen im Wohnwagen | Ihre Schule wechselte jede Woche. Heute unterrichtet Selma selbst.
Die Wirtin sperrt zu | Letzte Runde im Goldenen Anker: Stammgäste erzählen, was an diesen Tischen alles entschieden wurde.
`);

/** Orbela: lives between places. */
export const zweiHeimaten = entries(`
Meine Mutter träumt auf Türkisch | Seit 52 Jahren lebt Sevgi hier. Nur nachts, sagt sie, sei sie noch in İzmir.
Wie heißt du wirklich? | Xiaoyun, Oluwaseun, Þórdís: Drei Menschen holen sich ihren Namen zurück.
Der Koffer unterm Bett | Eigentlich wollten sie nach zwei Jahren zurück. Was 1969 eingepackt wurde und nie wieder ausgepackt.
Fufu gegen Heimweh | Bei Ama in der Küche wird gestampft, gelacht und über Schärfe gestritten.
Zwischen zwei Alphabeten | Kyrillisch am Küchentisch, Latein in der Schule: Wie Kinder in zwei Schriften denken.
Hochzeit mit 700 Gästen | Wer sitzt neben wem, und wer bezahlt die Kapelle? Ein Planungstreffen mit vier Familien.
Die Dolmetscherin | Sie übersetzt vor Gericht und beim Arzt. Manchmal, sagt Rojin, fehlt in beiden Sprachen das Wort.
Akkordeon aus Novi Grad | Ein Instrument, drei Grenzen, vier Generationen. Und immer ein Lied zu viel.
Fasten im Schichtbetrieb | Wenn die Sonne erst um halb zehn untergeht und am Band noch zwei Stunden fehlen.
Athen liegt am Kanal | Der Grill war nur der Anfang: wie ein Stadtteil sein eigenes Ostern bekam.
Papier für ein Leben | 1.200 Tage hat Yonas auf einen Brief gewartet. Wir waren dabei, als er ihn öffnete.
Fußball auf Portugiesisch | Sonntags um elf wird auf dem Ascheplatz in sechs Sprachen geflucht.
Der Laden, der alles hat | Okraschoten, Gebetsketten, SIM-Karten und ein Ohr für jeden. Besuch bei Herrn Nguyen.
Heimat ist ein Geruch | Zimt, Diesel, nasser Stein: Hörerinnen erzählen, wonach ihr Zuhause riecht.
Rap in der Sprache der Oma | Auf Zaza reimt sich mehr, als man denkt. Baran nimmt sein erstes Album auf.
Die Schwestern vom Schwarzen Meer | Eine blieb, eine ging. Seit vierzig Jahren telefonieren sie jeden Sonntag.
Weihnachten im Januar | Zweimal feiern, zweimal aufräumen: ein Besuch bei Familie Petrenko.
Darf ich deine Haare anfassen? | Nein. Warum diese Frage müde macht und was ein guter Friseursalon damit zu tun hat.
Tango in der Tiefgarage | Mercedes fand keinen Saal, also nahm sie Ebene minus zwei. Jetzt kommt die halbe Stadt.
Zurück nach Beirut | Einmal im Jahr fliegt Karim heim und merkt jedes Mal, welches Wort inzwischen anders heißt.
Schach am Springbrunnen | Schweigen in zwölf Sprachen: Wer hier verliert, muss Tee holen.
Die erste Bürgermeisterin | Ihre Eltern putzten das Rathaus. Heute hat Leyla den Schlüssel.
Briefe, die niemand abschickte | In einem Archiv liegen 3.000 davon. Wir lesen vier.
Mein Deutsch, dein Deutsch | Er sagt „der Butter“, sie sagt „das Nutella“. Ein Ehepaar streitet um Artikel.
`);
