/*
 * Holds the hand-written tables for videos, topics and links, plus deliberately awkward entries
 * for testing the app. Nothing is computed here except that the text blocks are split into entries
 * when the module loads. The tables contain words and keys but no ids or dates; those are added by
 * builders such as buildTopic and buildLink. As these derive ids from titles, rewording a title
 * gives the document a new id.
 */
import { entries, type Entry } from './texts';

/**
 * One video per line, with a bar between title and text. When buildVideo gets the place in a list
 * as position, the order of the lines also sets the dates, two days apart: the last of these 14
 * would be 26 days older than the first. A new line at the top would then make all the others
 * older, but leave their ids alone.
 */
export const videos = entries(`
Luna Terrasse: „Fenster zum Hof“ | Die Band spielt ihr neues Lied im Treppenhaus, und die Nachbarn singen die zweite Stimme.
So entsteht eine Geige | Vom Brett zum Klang in 200 Stunden, zusammengefasst in vier Minuten.
Die höchste Baustelle des Landes | Mit Kranführerin Petra Holm auf 92 Metern. Nichts für schwache Knie.
Papierfabrik live im Foyer | Drei Songs, zwei Verstärker, ein sehr kleiner Raum.
Tanz im Regen | Eine Kompanie probt draußen. Das Wetter tanzt mit.
Wie funktioniert eine Schleuse? | Zweitausend Tonnen steigen um neun Meter, ganz ohne Motor.
Ein Tag im Tierheim | Kater Franz sucht jemanden mit Sofa.
Kochen mit Ama | Fufu, Erdnusssuppe und die Frage, wer hier eigentlich zu scharf gewürzt hat.
Das Orchester zieht um | 84 Instrumente, eine Treppe, kein Kratzer.
Nachts im Stellwerk | Hebel, Lampen, Kaffee: So kommt der Zug aufs richtige Gleis.
Mira Falk: „Umzugswagen“ akustisch | Eine Gitarre, eine Stimme, ein Möbelwagen.
Der Garten auf dem Dach | Möhren mit Aussicht: Was auf einem Supermarkt alles wächst.
Straßenmusik um die Welt | Zwölf Städte, ein Lied. Zusammengeschnitten aus Handyvideos.
Wer malt da an der Wand? | Zwei Wochen, dreißig Liter Farbe und eine Fassade, die jetzt alle fotografieren.
`);

/**
 * The entry becomes the title and teaser of the topic, and its title also determines the id of the
 * overview page. The picture is the name of a theme, not of a file; buildTopic combines it with
 * the title to choose the image. The programmes are named by table key rather than by title, so a
 * renamed key has to be changed here too. A programme may belong to several topics, as klang does.
 */
interface TopicTable {
  entry: Entry;
  picture: string;
  /** Keys of the matching programmes, the best match first. */
  programmes: readonly string[];
}

/** Topics; each has its own overview page. */
export const topics: readonly TopicTable[] = [
  {
    entry: ['Zum Einschlafen', 'Leise Stimmen, langsame Geschichten'],
    picture: 'nature',
    programmes: ['klang', 'klanglabor', 'melodien', 'krimi', 'beats'],
  },
  {
    entry: ['Für unterwegs', 'Genau so lang wie der Weg zur Arbeit'],
    picture: 'city',
    programmes: ['warum', 'wissen', 'nebenan', 'heimat', 'nachrichten'],
  },
  {
    entry: ['Musik entdecken', 'Neue Lieder und alte Bekannte'],
    picture: 'music',
    programmes: ['kopfhoerer', 'konzert', 'buehne', 'melodien', 'beats', 'klanglabor', 'klang'],
  },
  {
    entry: ['Wissen', 'Kurze Antworten auf gute Fragen'],
    picture: 'science',
    programmes: ['warum', 'wissen', 'klang', 'tipps', 'klanglabor', 'tiefenblick'],
  },
  {
    entry: ['Krimi und Hörspiel', 'Spannung für Kopfhörer'],
    picture: 'literature',
    programmes: ['krimi', 'hoerspiel', 'tiefenblick', 'reden'],
  },
  {
    entry: ['Echte Menschen', 'Gespräche, die nachklingen'],
    picture: 'portrait',
    programmes: ['nachtschicht', 'nebenan', 'heimaten', 'heimat', 'reden', 'werkstatt'],
  },
];

/**
 * Each link leads to a web page whose address buildLink forms from the title, so rewording the
 * title moves the page as well. If appLinkUrl is left out, the document doesn't have that field at
 * all; any string that is given is passed on unchanged and unchecked, which the odd links below
 * rely on.
 */
interface LinkTable {
  entry: Entry;
  picture: string;
  /** The link to the same page inside the app. */
  appLinkUrl?: string;
}

/**
 * Covers both kinds of card: three entries have just a web page, five also name a place inside the
 * app. The ids after messenger?id= must match those in forms.ts, for example
 * app-formular-musikwunsch-100, because the form is looked up by that id. The messenger link
 * without an id asks for no particular form.
 */
export const links: readonly LinkTable[] = [
  { entry: ['Konzerte und Termine', 'Musik zum Anfassen, überall im Land'], picture: 'music' },
  {
    entry: ['Musikwunsch senden', 'Drei Klicks bis ins Studio'],
    picture: 'radio',
    appLinkUrl: 'rerove://messenger?id=app-formular-musikwunsch-100',
  },
  { entry: ['Newsletter bestellen', 'Das Beste der Woche, jeden Freitag'], picture: 'news' },
  { entry: ['Hinter dem Mikrofon', 'Wer bei uns spricht'], picture: 'portrait' },
  {
    entry: ['Was war das für ein Lied?', 'Alle Titel von heute'],
    picture: 'music',
    appLinkUrl: 'rerove://playlist',
  },
  {
    entry: ['Sendungen von A bis Z', 'Alles zum Nachhören'],
    picture: 'literature',
    appLinkUrl: 'rerove://sendungen/',
  },
  {
    entry: ['Direkt ins Studio', 'Text, Foto oder Sprachnachricht'],
    picture: 'radio',
    appLinkUrl: 'rerove://messenger',
  },
  {
    entry: ['Fragen an die Imkerin', 'Am Freitag sitzt sie bei uns im Studio'],
    picture: 'nature',
    appLinkUrl: 'rerove://messenger?id=app-formular-studiogast-100',
  },
];

/** Invalid addresses, as editors may enter them: the app must handle their cards safely. */
export const oddLinks: readonly LinkTable[] = [
  {
    entry: ['Sommergewinnspiel', 'Die Seite gibt es in der App nicht mehr'],
    picture: 'nature',
    appLinkUrl: 'rerove://gewinnspiel?jahr=2019',
  },
  {
    entry: ['Leere Adresse', 'Hier hat jemand nichts eingetragen'],
    picture: 'city',
    appLinkUrl: '',
  },
  {
    entry: ['Webseite im falschen Feld', 'Gemeint war ein Link der App'],
    picture: 'travel',
    appLinkUrl: 'https://www.funkhaus.example/falsches-feld.html',
  },
];

/** Very long texts and special characters, which careless code handles wrongly. */
export const curiosities = entries(`
Der Tag, an dem die Bürgermeisterin von Oberniederwallmenachsdorf versehentlich drei Stunden lang die Sonntagsrede ihres Amtskollegen aus der gleichnamigen Partnergemeinde hielt | Und niemand hat es gemerkt. Ein Mitschnitt mit Überlänge, auch im Titel.
Größe, Öl & „süße“ Grüße aus Übersee | Ein 'Brief' mit <Klammern>, Umlauten und 100 % Herz.
Für $& Cent ein Königreich | Auf der Rechnung stand $1, gemeint war $$. Ein Kassenzettel und seine Folgen.
Was bedeutet [[x]]? | Ein Schild am Waldweg gibt Rätsel auf: {{title}} steht darunter, sonst nichts.
<b>Fett</b> gedruckt | Ein Setzer erzählt, wie <i>schräge</i> Buchstaben in die Zeitung kamen &amp; warum sie blieben.
`);
