/*
 * Turns pipe-separated text tables into the schedules of the stations and their additional
 * streams. The parser splits a row by field position, converts clock time, presenters and repeats,
 * and the resulting shows form the weekday or weekend list of a guide. Station tables are parsed
 * once, when the module loads, whereas the guide of an additional stream is built and parsed on
 * each call. Rows are neither sorted nor checked, so order, spacing and field positions must be
 * right in the text itself.
 */
import type { StationKey } from '../../../src/config/buildConstants';

/**
 * One slot in the schedule, with a start but no end. Its length follows from the next show, so a
 * slot at 22:00 followed by one at 23:30 lasts 90 minutes. Moving a start therefore also changes
 * the length of the show before it.
 */
export interface Show {
  /** Minutes after midnight. */
  start: number;
  title: string;
  subTitle: string;
  text: string;
  presenters: readonly string[];
  /**
   * Falls back to "radio" when the row ends before this field. A field that is present but blank
   * stays an empty string, because destructuring defaults replace only undefined.
   */
  topic: string;
  /**
   * Days after the broadcast, paired with a whole hour, so a repeat can't be set to half past. For
   * a Monday show [1, 14] means Tuesday at 14:00, and offset 0 means the same day, as for the
   * 12:00 magazine repeated at 19:00.
   */
  repeats: readonly (readonly [dayOffset: number, hour: number])[];
}

/** "06:00 | title | subtitle | text | presenter, presenter | motif | repeats (+day hour, …)" */
const shows = (lines: string): Show[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => {
      // Position alone gives a field its meaning, so a blank one must still be written, with two
      // spaces between its pipes. Each separator uses up a space on either side. With a single
      // space in "Wort. | | music", the presenters would become "| music" and the motif would fall
      // back to "radio". A row without repeats may simply stop after the motif.
      const [
        time = '',
        title = '',
        subTitle = '',
        text = '',
        names = '',
        topic = 'radio',
        again = '',
      ] = line.split(' | ');
      // "05:00" gives 5 and 0. The defaults cover only a missing part, so "7" alone would mean
      // 7:00, while a part that isn't numeric becomes NaN and carries through into start.
      const [hours = 0, minutes = 0] = time.split(':').map(Number);
      // Minutes make times comparable as plain numbers: 20:04 becomes 20 * 60 + 4 = 1204 and 20:30
      // becomes 1230. The presenters need their check because splitting an empty string returns
      // one blank entry, which would pass for a nameless presenter.
      return {
        start: hours * 60 + minutes,
        title,
        subTitle,
        text,
        presenters: names ? names.split(', ') : [],
        topic,
        repeats: again.split(', ').flatMap((repeat) => {
          // For "1 11, 3 20" this runs twice, giving 1 and 11, then 3 and 20. A row without
          // repeats arrives as a single empty string, which Number turns into 0, so dayOffset is 0
          // and only the missing hour reveals the empty case.
          const [dayOffset, hour] = repeat.split(' ').map(Number);
          // Compares with undefined instead of testing for truthiness because 0 is a valid offset:
          // "0 19" must survive as [0, 19]. flatMap removes one array level, so an empty array
          // vanishes and the outer brackets around a pair are unwrapped. Without those brackets
          // the pairs would run together into a flat list of numbers.
          return dayOffset === undefined || hour === undefined ? [] : [[dayOffset, hour] as const];
        }),
      };
    });

/**
 * Both lists must be in ascending start order, since their first and last entries mark where a
 * day's programme begins and ends. The satisfies clause on guides makes the compiler demand a
 * guide for each StationKey, although the exported type accepts any string as key.
 */
export interface Guide {
  /**
   * The last show can vary in length with the day that follows: Vivanto's 23:30 slot runs 330
   * minutes before a weekday starting at 05:00, but 450 before a weekend day starting at 07:00.
   */
  weekday: readonly Show[];
  weekend: readonly Show[];
}

/** The last show of a day ends when the first show of the next day begins. */
export const guides: Readonly<Record<string, Guide>> = {
  vivanto: {
    weekday: shows(`
05:00 | Aufgedreht | Der Morgen, der keinen Kaffee braucht | Musik, Quatsch und die Nachrichten, die du vor der ersten Bahn brauchst. | Malik Sander, Jette Kühn | radio
10:00 | Vivanto am Vormittag | Neue Songs zuerst | Drei Premieren, eine Wahl: Ihr stimmt ab, was bleibt. | Ben Okoro | music
13:00 | Pause! | Das Mittagsmagazin | Was heute in Schulen, Unis und Werkstätten los ist. | Jara Winter | city
16:00 | Vivanto nach Plan | Euer Nachmittag | Mit dem Quiz um fünf und Tickets für alle, die schneller sind. | Toni Kessel | radio
20:00 | VIVANTO TIVVO | Nur Musik | Zwei Stunden am Stück, ohne ein Wort. |  | music
22:00 | Nachtschicht | Ehrlich nach elf | Lene Hartung und Malik Sander reden über alles, was man tagsüber wegscrollt. | Lene Hartung, Malik Sander | portrait | 1 14
23:30 | Durch die Nacht | Beats bis zum Morgen | Für Nachtschwärmer, Bäckerinnen und alle, die nicht schlafen wollen. |  | city`),
    weekend: shows(`
07:00 | Ausgeschlafen | Samstag und Sonntag, langsam | Songs zum Liegenbleiben und Geschichten aus der Nacht davor. | Jette Kühn | radio
11:00 | Hitlabor | Eure Charts | Die zwanzig Songs, die ihr diese Woche nicht losgeworden seid. | Ben Okoro | music | 1 18
15:00 | Vivanto draußen | Live aus dem Park | Bands, Skater und eine Frage an alle. | Jara Winter | city
19:00 | Club Vivanto | DJ-Sets aus fünf Städten | Bis die Nachbarn klingeln. | DJ Zimt | music
23:30 | Durch die Nacht | Beats bis zum Morgen | Für Nachtschwärmer und alle, die noch tanzen. |  | city`),
  },
  qrx2: {
    weekday: shows(`
05:00 | Guten Morgen, Land! | Der Tag beginnt mit euch | Wetter, Verkehr, gute Laune. Und um 7:45 Uhr ruft Kai irgendwo an. | Kai Brockmann, Steffi Albers | radio
10:00 | QRX 2 am Vormittag | Musik, Leute, Gespräche | Heute zu Gast: eine Hebamme, die auf einer Insel arbeitet. | Daniela Rust | portrait
14:00 | Der Nachmittag | Ab nach Hause | Das Neueste aus der Region und der schnellste Weg durch den Feierabend. | Thomas Wieck | city
18:00 | Die Fragestunde | Gut gefragt, gut erklärt | Hörerinnen fragen, Fachleute antworten. | Steffi Albers | science | 1 21
20:00 | Live im Foyer | Konzerte und Geschichten | Bands, die wir lieben, in einem Foyer, das eigentlich viel zu klein ist. | Mirko Dahl | music
23:00 | QRX 2 durch die Nacht | Mit Musik bis fünf | Die besten Songs für alle, die jetzt arbeiten oder wach liegen. |  | city`),
    weekend: shows(`
06:00 | Langes Frühstück | Das Wochenende auf dem Land | Brötchen, Markt und Menschen, die früh aufstehen. | Kai Brockmann | food
10:00 | Unterwegs | Ausflüge für alle | Wohin heute? Drei Tipps, für die kein Koffer nötig ist. | Daniela Rust | travel | 1 16
14:00 | Stadion und Steckenpferd | Alle Spiele, alle Tore | Mit Reportagen aus sechs Stadien und vom Turnplatz nebenan. | Mirko Dahl, Steffi Albers | sport
19:00 | Tanz in den Abend | Vierzig Jahre Mitsingen | Wünsche erfüllen wir gern, auch peinliche. | Thomas Wieck | music
23:00 | QRX 2 durch die Nacht | Mit Musik bis fünf | Die besten Songs für alle, die noch wach sind. |  | city`),
  },
  qrx3: {
    weekday: shows(`
06:00 | Mosaik am Morgen | Musik und Kultur zum Aufstehen | Neue Aufnahmen, eine Ausstellung und ein Gedicht um zwanzig vor acht. | Friederike Amelung | culture
09:00 | Klassik am Vormittag | Ausgesuchte Werke | Von der Laute bis zum großen Orchester, mit kurzen Geschichten zu langen Stücken. | Konstantin Bergh | music
12:00 | Kultur am Mittag | Das Magazin | Premieren, Debatten und ein Buch, das man heute noch anfangen möchte. | Ruth Sellmann | literature | 0 19
15:00 | Klangwerkstatt | Wie ein Werk entsteht | Friederike Amelung besucht eine Geigenbauerin und hört dem Holz zu. | Friederike Amelung | culture
17:30 | Jazz & Welt | Offene Ohren | Blaue Noten, krumme Takte, weite Wege. | Malte Oswald | music
20:04 | Konzert am Abend | Aufgenommen im großen Saal | Louise Farrenc: Sinfonie Nr. 3 g-Moll. Johannes Brahms: Violinkonzert D-Dur. Orchester der Stadt Lindenau; Leitung: Carla Monteverde. | Konstantin Bergh | music | 2 14
23:03 | Nachtmusik | Bis in den Morgen | Kammermusik und leise Lieder. |  | city`),
    weekend: shows(`
06:00 | Sonntagskonzert | Geistliche und weltliche Musik | Kantaten, Chöre und eine Orgel in Sankt Marien. | Ruth Sellmann | music
09:04 | Lesezeichen | Literatur am Wochenende | Ilse Varga liest aus ihren Briefen an einen Flügel. | Ruth Sellmann | literature | 1 22
12:00 | Werkstattgespräch | Zu Gast bei Künstlern | Ein Bühnenbildner zeigt, wie man ein Meer aus Papier baut. | Friederike Amelung | culture
15:04 | Das Hörspiel | Kino für die Ohren | Neue Produktionen und Schätze aus dem Archiv, ungekürzt. |  | literature
17:00 | Jazz & Welt | Offene Ohren | Aufnahmen vom Festival am Silbersee. | Malte Oswald | music
20:04 | Oper | Aus dem Großen Haus in Lindenau | Eine Liebesgeschichte, drei Irrtümer und ein sehr hohes C. | Konstantin Bergh | culture
23:03 | Nachtmusik | Bis in den Morgen | Kammermusik und leise Lieder. |  | city`),
  },
  qrx4: {
    weekday: shows(`
05:00 | Mein Morgen | Mit Schwung in den Tag | Melodien, die Sie kennen, und Neues aus Ihrer Nachbarschaft. | Monika Terhaar | radio
09:00 | QRX 4 am Vormittag | Gute Unterhaltung | Mit dem Rätsel um zehn und dem Rezept um elf. | Bernd Osthoff | food
12:00 | Mittagszeit | Musik zum Durchatmen | Dazu das Wichtigste vom Tag, verständlich erklärt. | Heike Rademann | radio
15:00 | Land und Leute | Geschichten von hier | Ein Müller, der noch mahlt, und ein Chor, der Nachwuchs sucht. | Bernd Osthoff | history | 1 20
18:00 | Tanztee | Foxtrott, Walzer, Cha-Cha-Cha | Schieben Sie den Teppich zur Seite. | Gitta Sommerfeld | culture
21:00 | Wunschmelodie | Sie rufen an, wir spielen | Grüße und Lieder für die Menschen, die Ihnen wichtig sind. | Monika Terhaar | music
23:00 | Sanft durch die Nacht | Bis fünf Uhr | Ruhige Lieder, freundliche Stimmen. |  | nature`),
    weekend: shows(`
06:00 | Guten Morgen, Wochenende | Musik und Frühstück | Mit dem Blick in den Garten: Was darf jetzt geschnitten werden? | Heike Rademann | nature
10:00 | Guter Rat am Sonntag | Garten, Küche, Gesundheit | Monika Terhaar und ihre Gäste beantworten Ihre Fragen. | Monika Terhaar | food | 3 20
13:00 | Schlagerparade | Die Lieblinge der Woche | Zwanzig Lieder, gewählt von Ihnen. | Gitta Sommerfeld | music
17:00 | Konzert im Park | Blasmusik und Operette | Das Blasorchester Marienau spielt auf. | Bernd Osthoff | nature
20:00 | Tanzabend | Bitte auffordern | Drei Stunden Musik für zwei. | Gitta Sommerfeld | culture
23:00 | Sanft durch die Nacht | Bis sechs Uhr | Ruhige Lieder, freundliche Stimmen. |  | nature`),
  },
  qrx5: {
    weekday: shows(`
06:00 | Morgenlage | Nachrichten und Gespräche | Was heute entschieden wird, und wer es entscheidet. | Annika Holt, Jan Petersen | news
09:05 | Neugier genügt | Reportagen und Fragen | Eine Nacht im Klärwerk, und warum Wälder telefonieren. | Tilda Brehm | science | 0 21
12:05 | Mittagsecho | Hintergründe zum Tag | Korrespondentinnen aus fünf Ländern ordnen ein. | Jan Petersen | news
14:05 | Tagesgespräch | Ihre Meinung zählt | Heute: Braucht das Dorf noch eine Bank? Rufen Sie an. | Annika Holt | city
17:05 | Der Tag um fünf | Alles, was war | Politik, Wirtschaft, Kultur in fünfzig Minuten. | Yusuf Karaca | news
19:05 | Tiefenblick | Das Feature | Drei Monate auf einem Forschungsschiff. | Tilda Brehm | travel | 3 11
22:05 | Nachtgespräch | Zwei Stühle, eine Stunde | Ein Richter erzählt von seinem letzten Urteil. | Yusuf Karaca | portrait
23:05 | Nachrichten durch die Nacht | Jede Viertelstunde | Meldungen und Beiträge vom Tage. |  | news`),
    weekend: shows(`
07:05 | Morgenlage am Wochenende | Ruhiger, nicht kürzer | Die Woche, wie sie wirklich war. | Yusuf Karaca | news
10:05 | Wissen am Wochenende | Forschung zum Frühstück | Wie Möwen navigieren, und was Beton mit dem Klima zu tun hat. | Tilda Brehm | science | 1 17
13:05 | Politikum | Meinung am Mittag | Glossen, Kommentare und ein Lied. | Jan Petersen | comedy
16:05 | Weltzeit | Reportagen aus aller Welt | Ein Markt in Dakar, ein Hafen in Odessa. | Annika Holt | travel
20:05 | Hörsaal | Vorträge, die bleiben | Eine Historikerin über Uhren und Macht. |  | history
23:05 | Nachrichten durch die Nacht | Jede Viertelstunde | Meldungen und Beiträge vom Tage. |  | news`),
  },
  orbela: {
    weekday: shows(`
06:00 | Orbela am Morgen | Aufstehen mit der ganzen Welt | Drei Sprachen, ein Kaffee: Musik und Nachrichten für die Stadt. | Leyla Sahin, Tarek Mansour | radio
10:00 | Soundcheck | Neue Platten von überall | Heute: Funk aus Accra und Fado aus der Nachbarschaft. | Nina Kovač | music
14:00 | Zwei Heimaten | Geschichten vom Ankommen | Ein Gespräch über Großmütter, Gewürze und Grenzen. | Amina Diallo | travel | 1 11, 3 20
16:00 | Orbela am Nachmittag | Der Sound der Stadt | Straßenmusik, Termine und ein Rezept aus Tiflis. | Kwame Asante | city
19:00 | Mixtape | Eine Hörerin, zwölf Lieder | Heute mischt Sona aus dem dritten Stock. | Nina Kovač | music
20:30 | Welt in fünf Minuten | Nachrichten auf Türkisch, Arabisch und Polnisch |  |  | news
20:35 | Session | Live aus dem Hof | Baran und Band spielen, bis die Nachbarn mitsingen. | Tarek Mansour | culture | 2 20
22:00 | Spätpost | Briefe, die nie abgeschickt wurden | Hörerinnen lesen vor. Heute: an den Busfahrer der Linie 12. | Amina Diallo | literature
23:00 | Orbela Nachtflug | Ohne Grenzen bis zum Morgen | Musik für alle Zeitzonen. |  | travel`),
    weekend: shows(`
07:00 | Langsam wach | Wochenende in zwölf Sprachen | Lieder, die noch keinen Plan haben. | Amina Diallo | nature
11:00 | Küche ohne Grenzen | Kochen nach Gehör | Was brutzelt da? Drei Familien, ein Gericht. | Leyla Sahin | food | 1 15
14:00 | Global Pop | Die Liste der Woche | Zwanzig Songs aus zwanzig Städten. | Kwame Asante | music
18:00 | Balkan Beats | Blech, Bass und Herzklopfen | Schuhe aus, Teppich weg. | Nina Kovač | culture
21:00 | Orbela tanzt | DJ-Sets aus fünf Kontinenten | Heute aus einer Lagerhalle in Lindenau. | DJ Zimt | city
23:00 | Orbela Nachtflug | Ohne Grenzen bis zum Morgen | Musik für alle Zeitzonen. |  | travel`),
  },
  devazevu: {
    weekday: shows(`
06:00 | Anfang | Leise in den Tag | Erst ein Ton, dann ein zweiter. | Marlene Ohm | nature
10:00 | Devazevu Wort | Gespräche ohne Eile | Eine Glasbläserin über das Warten. | Oskar Lind | literature | 1 16
13:00 | Mittagston | Neue Musik, gut erklärt | Modular, akustisch, dazwischen. | Pia Sund | science
17:00 | Kleine Bühne | Konzerte aus dem Saal | Heute: das Trio ohne Namen. | Oskar Lind | culture
20:00 | Synthesewellen | Strom, der singt | Zwei Stunden elektronische Musik. | Marlene Ohm | music
23:00 | Draußen | Wald, Wind, Wasser | Sonst nichts. |  | nature`),
    weekend: shows(`
08:00 | Spät am Morgen | Töne mit Brötchen | Musik für ein offenes Fenster. | Pia Sund | food
12:00 | Werkzeugkasten | Wie Klang gemacht wird | Ein Mikrofon im Bienenstock. | Marlene Ohm | science
16:00 | Devazevu Wort | Gespräche ohne Eile | Die schönsten Stunden der Woche. | Oskar Lind | literature
20:00 | Kleine Bühne | Konzerte aus dem Saal | In voller Länge. |  | culture
23:00 | Draußen | Wald, Wind, Wasser | Sonst nichts. |  | nature`),
  },
} satisfies Record<StationKey, Guide>;

/** The guide of an additional stream: fewer shows, with the stream's name in their titles. */
export const besideGuide = (title: string, text: string, topic: string): Guide => {
  // The arguments are inserted before parsing, so none may contain " | " or a line break, which
  // would shift fields or start a new row. An empty text is fine, as it leaves the two spaces of a
  // blank field. The shows start at minutes 360, 720, 1080 and 1320. Only the noon show has a
  // repeat, at 6:00 the next day, and the night show keeps the motif "city" whatever topic is
  // passed.
  const day = shows(`
06:00 | ${title} am Morgen | Gut in den Tag | ${text} |  | ${topic}
12:00 | ${title} am Mittag | Einmal durchatmen | ${text} |  | ${topic} | 1 6
18:00 | ${title} am Abend | Nach Hause kommen | ${text} |  | ${topic}
22:00 | ${title} in der Nacht | Bis sechs Uhr | ${text} |  | city`);
  // Both keys share one array, so a write to one list would show up in the other; the readonly
  // types guard against that. With identical days the night show runs eight hours, from 22:00 to
  // 06:00, whichever day follows.
  return { weekday: day, weekend: day };
};
