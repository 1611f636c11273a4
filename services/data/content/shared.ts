/*
 * Holds four tables of German titles and teaser texts, 24 lines each, which are passed to
 * `entries` once, when the module loads. A line has the title, then " | ", then the text; an
 * episode's `entry` has the same two parts in the same order. The order of lines gains a meaning
 * when a table serves as a programme's `episodes`, since `toProgramme` chooses the kind and
 * validity of an episode by its position. The first table addresses listeners with "Sie" in two
 * lines; the others don't address them directly, so they suit stations of either tone.
 */
import { entries } from './texts';

/** Devazevu: how things sound. */
export const klanglabor = entries(`
Wie klingt ein leerer Saal? | Wir klatschen einmal in die Hände und hören vier Sekunden lang zu.
Das Mikrofon im Bienenstock | 40.000 Flügel auf einem Kammerton: eine Aufnahme, die niemanden gestochen hat.
Stimmen ohne Worte | Woran wir erkennen, dass jemand lächelt, auch wenn wir ihn nicht sehen.
Stereo, Kopf und Raum | Setzen Sie Kopfhörer auf. Gleich geht jemand hinter Ihnen vorbei.
Der tiefste Ton der Orgel | Man hört ihn kaum, man spürt ihn im Stuhl. Ein Besuch im Pfeifenwerk.
Geräusche aus der Küche | Knistert das Feuer wirklich, oder ist es eine Chipstüte? Die Tonmeisterin klärt auf.
Regen auf sieben Dächern | Blech, Schiefer, Glas: eine Viertelstunde Wetter zum Einschlafen.
Rauschen ist nicht gleich Rauschen | Weiß, rosa, braun: Welche Farbe hat die Ruhe?
Die Glocke mit dem Sprung | Seit 1743 klingt sie falsch, und die ganze Stadt besteht darauf.
Eine Minute Straßenbahn | Aus einer einzigen Fahrt entsteht ein Stück Musik. Zum Mitmachen.
Warum Kreide quietscht | Eine Physikerin quält uns für die Wissenschaft.
Das Echo von Steinach | Siebenmal kommt die Antwort zurück. Beim achten Mal wird es unheimlich.
Töne, die verschwinden | Wählscheibe, Diaprojektor, Nadeldrucker: ein Archiv für die Ohren von gestern.
Unter Wasser ist es laut | Garnelen knistern, Schiffe brummen. Was ein Hydrofon im Hafen hört.
Wer hat den Gong gestimmt? | Vom Bronzeblech zum Schlag, der im Magen ankommt.
Das Orchester im Handy | Wie aus neun Kilobyte eine Geige wird, und wo sie an Grenzen stößt.
Herzklopfen in Stereo | Ruhe, Treppe, Achterbahn: drei Pulse, eine Aufnahme.
Schritte lesen | Kies oder Schnee, Stiefel oder Sandale? Machen Sie den Test.
Stille messen | In diesem Raum hört man nach zwei Minuten sein eigenes Blut.
Der Wind hat ein Lied | Äolsharfen auf dem Funkturm: Das Wetter komponiert.
Eisenbahn bei Nacht | Weichen, Schwellen, ferne Pfeife. Wer bis zum Ende hört, steigt woanders aus.
Von der Rille zum Ton | Eine Nadel, ein Staubkorn und ein sehr alter Walzer.
Applaus, Applaus | Zwölf Menschen klingen wie tausend, wenn man weiß, wo das Mikrofon steht.
Das letzte Geräusch des Tages | Hörerinnen und Hörer schicken uns, was sie hören, bevor das Licht ausgeht.
`);

/**
 * If a programme uses these lines in this order as its episodes, positions count from 0. The
 * seventh line, about the cloud, then has position 6 and a validity of five days and one hour; the
 * 22nd, about the fork, has position 21 and expired a day ago. Positions 11 and 22, about tickling
 * and sleeping fish, become bonus material, as they are above 0 and divisible by 11. A line
 * inserted at the top moves each of these roles to the preceding text, while one appended at the
 * end leaves them alone. With fewer than 22 lines there would be no expired episode.
 */
export const wissen = entries(`
Warum gähnen wir? | Müde sind wir dabei oft gar nicht. Drei Erklärungen, von denen eine ziemlich ansteckend ist.
Wie findet der Lachs nach Hause? | Er riecht den Bach, in dem er geschlüpft ist, über hunderte Kilometer.
Wieso ist der Himmel abends rot? | Das Licht nimmt einen Umweg, und unterwegs gehen die Farben verloren.
Kann man Schlaf nachholen? | Eine Nacht schon, eine Woche kaum. Was Schlafforscher übers Wochenende sagen.
Warum schnurren Katzen? | Aus Behagen, aus Angst und vielleicht, weil es Knochen heilt.
Woher kommt der Muskelkater? | Nicht von der Milchsäure. Die kleinen Risse sind schuld, und sie haben ihr Gutes.
Was macht eine Wolke schwer? | Eine mittlere wiegt so viel wie hundert Elefanten. Trotzdem fällt sie nicht herunter.
Warum vergessen wir Namen? | Das Gesicht ist ein Bild, der Name nur ein Schild daran. Ein Trick hilft.
Wie alt ist die Zahl Null? | Lange kam die Welt ohne sie aus. Dann hatte jemand nichts und schrieb es auf.
Warum ist das Meer salzig? | Flüsse bringen Steine mit, nur sehr, sehr fein.
Können Bäume sprechen? | Im Boden läuft ein Netz aus Pilzen. Was darin wirklich übertragen wird.
Was passiert beim Kitzeln? | Und warum klappt es nicht bei sich selbst?
Wie kommt die Kohlensäure ins Wasser? | Unter Druck bleibt sie brav. Ein Experiment für Mutige im Freien.
Warum hat der Februar 28 Tage? | Ein König, ein Aberglaube und eine Rechnung, die nicht aufging.
Sehen Hunde fern? | Ja, aber für sie flackert es. Neuere Geräte finden sie spannender.
Wieso kribbelt der Fuß? | Der Nerv war eingeklemmt und meldet sich jetzt mit allem auf einmal zurück.
Wie tief kann man graben? | Zwölf Kilometer, dann wird der Bohrer weich.
Warum lügen Kinder? | Weil sie etwas Wichtiges gelernt haben: Du weißt nicht, was ich weiß.
Was ist ein Ohrwurm? | Eine Schleife im Kopf. Kaugummi hilft, sagen Fachleute.
Wie schwer ist Licht? | Es wiegt nichts und schiebt trotzdem. Sogar Segel im All.
Warum werden Äpfel braun? | Der Sauerstoff ist schuld, die Zitrone die Retterin.
Wer hat die Gabel erfunden? | In Venedig galt sie als sündhaft, in Frankreich als albern.
Schlafen Fische? | Mit offenen Augen und manchmal im eigenen Schlafsack.
Wieso tickt die innere Uhr? | Zwanzigtausend Nervenzellen halten uns im Takt, auch ohne Wecker.
`);

/**
 * The table is a template literal, so a backtick, a backslash or a dollar sign before an opening
 * brace would be read as syntax, not as text. Each entry takes a single line, however long its
 * teaser is. Where a title goes through `slugOf`, umlauts are spelled out and punctuation becomes
 * hyphens: "Nebel über Gleis 4" gives "nebel-ueber-gleis-4", and the hyphen left by the question
 * mark in "Wer klopft um Mitternacht?" is trimmed. The same inspector is named in the 1st, 8th and
 * 23rd entries, so renaming her takes three edits.
 */
export const krimi = entries(`
Der Tote vom Speicher Nord | Kommissarin Vera Tiede findet im Getreidesilo einen Mann, der seit drei Jahren als verschollen gilt.
Nebel über Gleis 4 | Der letzte Zug hat einen Fahrgast zu wenig. Nur ein Kind hat etwas gesehen.
Die Frau im grünen Mantel | Sie geht jeden Abend über die Brücke. Heute kommt sie auf der anderen Seite nicht an.
Kalte Suppe | Ein Koch, zwei Teller, drei Verdächtige. Und alle haben gekostet.
Das Haus der sieben Uhren | Jede zeigt eine andere Zeit. Eine davon ist die Tatzeit.
Schweigegeld | Ein Briefumschlag liegt im falschen Kasten, und ein Postbote öffnet ihn.
Blinder Passagier | Auf dem Frachter Aurelia wird ein Container zu viel gezählt.
Der Chor der Lügner | Neun Zeugen, neun gleiche Sätze. Vera Tiede hört auf die Atempausen.
Spätlese | Im Weinberg von Kranzbach liegt ein Ring. Der Finger fehlt.
Tod eines Kritikers | Am Morgen nach der Premiere lobt niemand mehr das Stück.
Unter dem Eis | Drei Männer angeln, einer bricht ein, keiner ruft um Hilfe.
Die dritte Unterschrift | Zwei Notare, ein Testament und eine Tinte, die es damals noch nicht gab.
Wer klopft um Mitternacht? | Die neue Mieterin hört Schritte in der Wohnung über sich. Dort wohnt niemand.
Rote Zahlen | Eine Buchhalterin verschwindet mit einem Ordner. Er war leer.
Der Geiger von Zimmer 12 | Das Konzert läuft noch, als er schon tot ist. Wer spielt?
Ebbe | Das Wasser gibt ein Auto frei. Der Schlüssel steckt, die Türen sind von innen verriegelt.
Falsche Fährte | Ein Spürhund bleibt vor dem Polizeirevier stehen und geht nicht weiter.
Die Stille im Funk | Die Leitstelle hört einen Notruf ohne Stimme. Nur ein Vogel singt.
Rosen für Rosa | Jeden Freitag ein Strauß, seit zwölf Jahren. Diesmal liegt eine Adresse dabei.
Letzte Ausfahrt Lindental | Ein Navigationsgerät führt vier Fremde an denselben Ort.
Der Pförtner | Er hat alle kommen sehen. Nur nicht den, der bleibt.
Mondscheintarif | Ein Anruf um drei Uhr vier. Die Nummer gehört einem Toten.
Das Gedächtnis der Wände | Unter der Tapete steht ein Name. Vera Tiede kennt ihn gut.
Wiedersehen in Halle 9 | Der letzte Fall vor dem Ruhestand führt zurück zum ersten.
`);

/**
 * When `from` selects from a list of 24 entries, it wraps around: offset 22 and count 4 give the
 * indexes 22, 23, 0 and 1. A count above 24 would repeat entries. Titles should stay distinct
 * within a table, because `search` treats documents with the same `externalId` and title as copies
 * and keeps only the first. It also ignores case and accents and ranks by where a word is found: a
 * match in the title counts 0, in the programme name 1 and in the teaser text 2, and the lowest
 * sum comes first.
 */
export const musikgeschichten = entries(`
Der Refrain aus dem Treppenhaus | Wie die Band Papierfabrik ihren größten Hit zwischen zwei Stockwerken aufnahm.
Drei Akkorde und ein Umzugswagen | Als Mira Falk das Lied schrieb, war die Gitarre schon eingepackt.
Ein Bass namens Helga | Sie brummt, sie rauscht, sie ist auf jeder Platte von Nordkurve zu hören.
Sommerhit wider Willen | Gemeint war ein Trauerlied. Dann kam der Strand.
Die verlorene Kassette | 1987 im Zug vergessen, heute im Radio: vier Stücke, die es nie geben sollte.
Backstage mit Butterbrot | Bei Luna Terrasse gibt es keine Starallüren, aber sehr klare Regeln fürs Buffet.
Der Trommler, der nicht zählen kann | Siebenachtel? Kennt er nicht. Spielt er aber.
Ein Duett über 6.000 Kilometer | Sie sang in Dakar, er in Steinach. Getroffen haben sie sich erst beim Konzert.
Warum alle bei Takt 16 weinen | Eine kleine Terz, große Wirkung. Der Produzent Jaro Winter spielt die Spuren einzeln vor.
Die Coverband, die das Original ersetzte | Erst kamen zwölf Leute, dann die Anwälte, dann der Durchbruch.
Plattenladen, hinten links | Elli Sommer kennt ihre Kundschaft am Griff ins Fach.
Stimmbruch im Tonstudio | Der Song war halb fertig, da wurde der Sänger vierzehn.
Ein Lied für den Busfahrer | Linie 8, jeden Morgen um sechs. Irgendwann fuhr die Melodie mit.
Nie wieder Zugabe | Warum die Gruppe Feldversuch nach genau siebzig Minuten aufhört.
Das Saxofon vom Flohmarkt | Zwanzig Euro, eine Beule und ein Name im Koffer, der alles veränderte.
Am Anfang war der Handyklingelton | Aus acht Tönen wurde ein Album.
Weltstar auf dem Schützenfest | Sie hatte sich verfahren. Das Zelt hat es bis heute nicht verstanden.
Der Text, den keiner versteht | Es ist kein Englisch. Es war nie Englisch. Gesungen wird es überall.
Große Bühne, kleines Kind | Wenn die Tochter im Gitarrenkoffer schläft und draußen achttausend warten.
Eine Orgel geht auf Tour | Sie wiegt eine Tonne und braucht jeden Abend einen anderen Zimmermann.
Das leiseste Konzert der Welt | Kein Verstärker, kein Husten, hundert Kissen.
Remix mit Oma | Ihr Küchenlied läuft jetzt im Club. Hilde, 84, verlangt Tantiemen in Kuchen.
Zwischen Soundcheck und Spülmaschine | Ein Tag mit dem Tontechniker, der alles hört und nichts erzählt.
Letzte Rille | Was am Ende einer Platte steht, wenn man sie gegen das Licht hält.
`);
