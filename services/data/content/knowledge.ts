import { entries } from './texts';

/** QRX 3: listening closely. */
export const werkstatt = entries(`
Ein Ton, der nicht enden will | Warum der Schlussakkord einer Sinfonie manchmal eine ganze Minute braucht und was das Orchester dabei zählt.
Schubert, zu Fuß | Im Tempo eines Wanderers: eine Annäherung an Lieder, die nie ankommen wollen.
Die Pause als Ereignis | Was Musik gewinnt, wenn niemand spielt. Mit Beispielen von Haydn bis heute.
Clara am Klavier, Clara am Schreibtisch | Konzertreisen, Kinder, Kompositionen: Die Tagebücher erzählen von einem Leben im Takt der Postkutsche.
Ein Roman in einem Satz | Vierhundert Seiten ohne Punkt. Die Schriftstellerin Ida Morgenroth erklärt, wann sie Luft geholt hat.
Wie klingt Blau? | Komponisten, die Farben hörten, und Maler, die Töne sahen. Ein Streifzug durch zwei Sinne.
Das Cello im Bergwerk | 700 Meter unter der Erde nimmt Tomas Ferring Bach auf. Der Nachhall dauert elf Sekunden.
Ophelia widerspricht | Eine Inszenierung gibt der Figur zurück, was der Text ihr schuldig blieb.
Monteverdi und die Erfindung des Gefühls | Mantua 1607: An einem Februarabend lernt das Theater zu weinen.
Das kleinste Museum des Landes | Neun Quadratmeter, ein Bild, lange Schlangen. Was sehen wir, wenn es nichts anderes zu sehen gibt?
Die zweite Geige | Ein Loblied auf jene, die nie das Solo haben und ohne die nichts zusammenhält.
Übersetzen heißt zögern | Siebzehn Wörter für Schnee sind ein Märchen. Trotzdem hat Marta Lindqvist drei Tage gesucht.
Beethovens Metronom | War es kaputt, oder wollte er es wirklich so schnell? Eine Untersuchung mit Stoppuhr.
Architektur für die Ohren | Beton, Holz, Samt: Die Akustikerin Nele Brandt baut Räume, die man mit geschlossenen Augen erkennt.
Zwölf Töne, ein Skandal | 1913 flogen im Konzertsaal die Fäuste. Wir haben das Programm von damals noch einmal gespielt.
Ein Gedicht und seine Schwestern | Vier Fassungen, vier Schlüsse. Welche hat der Dichter gemeint?
Der Chor der Unmusikalischen | Wer nicht singen kann, darf rein. Ein Besuch bei der schönsten Probe der Stadt.
Fanny, die Ältere | Sie komponierte zuerst. Ihr Bruder wurde berühmt. Eine Korrektur in acht Liedern.
Stummfilm mit Regen | Wie eine Organistin jeden Donnerstag eine Leinwand zum Sprechen bringt.
Notizen vom Rand | Was Leser in fremde Bücher schreiben: Widerspruch, Einkaufslisten, Liebeserklärungen.
Das Lied der Erde, neu gehört | Sechs Sätze Abschied. Die Dirigentin Paula Reuss probt den letzten zuerst.
Tanz ohne Spiegel | Eine Kompanie verzichtet auf das eigene Bild und findet dadurch die Richtung.
Die vergessene Oper von Lindenau | 180 Jahre lag sie im Notenschrank einer Apotheke. Jetzt wird sie aufgeführt.
Stille, vierhändig | Zwei Pianisten, ein Instrument, kein Wort. Ein Gespräch über Vertrauen.
`);

/** QRX 4: good advice, kindly given. */
export const sonntagstipps = entries(`
Rosen schneiden ohne Reue | Drei Augen, ein schräger Schnitt: Gärtnermeister Alfons Wiegand zeigt, wie Ihre Rosen kräftig durch das Jahr kommen.
Der beste Apfelkuchen kommt vom Blech | Ein Rezept aus Großmutters Heft, das mit einer Zutat mehr auskommt als gedacht.
So schlafen Sie wieder durch | Was abends hilft, was schadet und warum ein kühles Zimmer oft schon genügt.
Testament: der richtige Zeitpunkt | Eine Notarin beantwortet die Fragen, die am Küchentisch gern verschoben werden.
Wandern am Wasser | Elf Kilometer, zwei Einkehrmöglichkeiten, kaum Steigung: unser Ausflug für das Wochenende.
Omas Rouladen, ganz zart | Senf oder Meerrettich? Hörerinnen und Hörer verraten, womit sie wickeln.
Das Enkelkind will ein Handy | Ab wann, wie lange und welches? Gelassene Antworten für alle, die mitreden möchten.
Tomaten auf dem Balkon | Sechs Sorten, die auch im Kübel reich tragen, und der eine Fehler, den fast alle machen.
Rückenschule in fünf Minuten | Übungen, die Sie beim Kartoffelschälen erledigen. Mit Physiotherapeutin Doris Hamm.
Schreiben Sie doch mal wieder einen Brief | Warum ein Umschlag mehr sagt als zehn Nachrichten, und welches Papier dafür taugt.
Eingekocht und eingeweckt | Pflaumen, Bohnen, Birnen: So bleibt der Sommer bis in den März im Regal.
Bus und Bahn für Neugierige | Eine Karte, ein Tag, fünf Städte. Unser Reporter hat es ausprobiert und kam pünktlich zum Abendbrot.
Vögel am Futterhaus | Wer kommt, wer bleibt, wer streitet? Eine kleine Kunde für das Küchenfenster.
Patientenverfügung verständlich | Diese Sätze gehören hinein, und diese dürfen Sie getrost weglassen.
Der Tanztee lebt | Jeden Mittwoch um drei füllt sich der Saal. Wer führt, wird vorher ausgelost.
Kaffee richtig aufbrühen | Die Temperatur macht den Unterschied. Ein Röster räumt mit drei Irrtümern auf.
Neue Brille, alter Blick | Gleitsicht in Ruhe ausprobieren: worauf Sie beim Optiker achten sollten.
Ein Garten für Schmetterlinge | Schon ein Quadratmeter reicht. Diese fünf Stauden machen fast keine Arbeit.
Sicher auf dem Elektrorad | Bremsen, aufsteigen, Kurven: Im Übungskurs fällt hier niemand um.
Marmelade mit wenig Zucker | Erdbeere trifft Rhabarber. Und warum der Löffel aus Holz sein sollte.
Alte Fotos retten | Vom Schuhkarton ins Album: So ordnen Sie Erinnerungen, ohne darin zu versinken.
Der Wochenmarkt im Frühling | Bärlauch, Spinat, Radieschen. Marktfrau Trude Elbers sagt, woran Sie Frische erkennen.
Vorsicht am Telefon | Diese Sätze benutzen Betrüger am häufigsten. So legen Sie rechtzeitig auf.
Singen hält jung | Die Lunge freut sich, die Laune auch. Ein Besuch im Chor der Spätberufenen.
`);

/** QRX 5: what lies behind the news. */
export const tiefenblick = entries(`
Wohnen wird zum Glücksspiel | 240 Bewerbungen für drei Zimmer: Wer baut, wer bremst, wer verdient? Eine Recherche in fünf Städten.
Das Geschäft mit dem Müll | Was in der gelben Tonne landet, reist weiter, als man denkt. Wir haben einen Joghurtbecher verfolgt.
Lehrer gesucht, dringend | In Raum 204 unterrichtet seit August der Hausmeister Mathematik. Kein Einzelfall.
Ein Fluss trocknet aus | Schiffe laden nur noch halb. Ein Hafenmeister, eine Biologin und ein Spediteur über die Folgen.
Cyberangriff auf ein Rathaus | 18 Wochen ohne Ausweise und Trauungen. Das Protokoll eines Stillstands.
Die stille Reserve | Warum Hunderttausende gern mehr arbeiten würden und es sich nicht lohnt.
Der Preis der Pünktlichkeit | Weichen von 1964, Stellwerke mit Hebeln: unterwegs auf der störanfälligsten Strecke im Netz.
Wer pflegt die Pflegenden? | Drei Tage, zwei Nächte, eine Station. Eine Reportage über Minuten.
Wasser, Recht und Kies | Ein Dorf klagt gegen eine Grube. Es geht um einen Brunnen und sehr viel Geld.
Falsche Bilder, echte Stimmen | Wie ein erfundenes Video einen Wahlkampf veränderte, und wer es als Erster bemerkte.
Die Rente der Künstler | Ausverkaufte Säle, leeres Konto. Was bleibt nach vierzig Jahren Bühne?
Windräder mit Gegenwind | Bürgerabend in Hohenried: Alle sind für die Energiewende, nur nicht auf diesem Hügel.
Kinderarmut, Haltestelle Nord | Ein Sozialarbeiter zeigt, woran man erkennt, dass am Monatsende etwas fehlt.
Was vom Strukturwandel übrig blieb | Die Fördertürme sind beleuchtet, die Läden nicht. Ein Rundgang mit der letzten Betriebsrätin.
Medikamente auf der Warteliste | Der Hustensaft fehlt, die Apothekerin telefoniert. Über Lieferketten, die an einer Fabrik hängen.
Die Richterin und die 900 Akten | Recht haben dauert: Ein Vormittag am Amtsgericht, Saal 3.
Europas vergessene Grenze | Zwischen zwei Zäunen liegt ein Streifen Land. Dort leben Menschen.
Was kostet eine Autobahn? | Sechs Kilometer, 31 Jahre Planung. Wir haben die Ordner gewogen.
Streiken, aber richtig | Wann darf gestreikt werden, wer zahlt, und warum gerade jetzt? Antworten ohne Lautsprecher.
Der Boden unter unseren Füßen | Ein Acker, vier Besitzer in zwei Jahren: Wenn Landwirtschaft zur Geldanlage wird.
Verschwunden im Amt | Ihr Antrag existiert, sagen alle. Nur finden kann ihn niemand.
Die Stadt am Deich | Wie viel Meer hält eine Mauer aus? Ingenieure rechnen neu.
Das Dorf ohne Arzt | 4.000 Menschen, eine leere Praxis und ein Bürgermeister, der zum Werber wird.
Ein Jahr nach dem Hochwasser | Die Möbel sind neu, der Geruch ist geblieben. Besuch in einer Straße, die zusammengewachsen ist.
`);
