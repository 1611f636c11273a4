/**
 * Holds the texts of the picture stories as compact tables and parses them when the module loads.
 * The template of a story is cut into lines, and each line is cut at " | " into title, body and
 * optional sound, then the body at " * " into text and list items. Both separators include their
 * spaces, so neither may occur within a text.
 */
export interface SlideTable {
  title: string;
  text: string;
  /** Duration of the slide's audio, if it has one: "0:24". */
  sound?: string;
  items: readonly string[];
}

export interface StoryTable {
  /**
   * Part of the document id, so two stories at one station need different headlines.
   */
  headline: string;
  topic: string;
  slides: readonly SlideTable[];
}

/** "Title | text * first item * second item | 0:24", one slide per line. */
const readSlide = (line: string): SlideTable => {
  const [title = '', body = '', sound] = line.split(' | ');
  // What precedes the first " * " is the text and the rest are items: the first bread slide gives
  // one text and five items.
  const [text = '', ...items] = body.split(' * ');
  // Spreading null adds nothing, so a silent slide has no sound key at all instead of one set to
  // undefined.
  return { title, text, items, ...(sound ? { sound } : null) };
};

/**
 * The trim removes the line breaks beside the backticks, which would otherwise become blank slides
 * at both ends. A blank line between slides would still produce one.
 */
const story = (headline: string, topic: string, slides: string): StoryTable => ({
  headline,
  topic,
  slides: slides.trim().split('\n').map(readSlide),
});

export const stories: readonly StoryTable[] = [
  story(
    'Sonnenaufgang am Kanal',
    'nature',
    `
5:12 Uhr | Noch schlafen die Boote. Nur der Reiher ist schon bei der Arbeit.
Der erste Kaffee | Schleusenwärterin Deller gießt auf. Der Löffel ist das lauteste Geräusch weit und breit. „Wer hier um fünf schon redet“, sagt sie, „der will was verkaufen.“ Dann zeigt sie auf die Bank vor dem Fenster: Seit 31 Jahren sitzt sie dort jeden Morgen eine Viertelstunde, bei Regen mit Schirm, im Winter mit zwei Decken. Gezählt hat sie in dieser Zeit genau 214 Schiffe zu viel und <strong>kein einziges</strong> zu wenig.
Licht auf dem Wasser | Für sieben Minuten ist alles aus Gold. Dann kommt der Kiesfrachter.
`,
  ),
  story(
    'Fünf Orte, die gut klingen',
    'music',
    `
Der Wasserturm | Ein Klatschen bleibt hier neun Sekunden in der Luft. | 0:09
Die Markthalle | Zwiebeln, Zoten, Zitronen: ein Chor ohne Probe.
Unter der Brücke | Jeder Saxofonist der Stadt war schon einmal hier. Warum ausgerechnet diese Brücke? Der Bogen ist flach, der Stein ist glatt, und der Fluss schluckt alles, was zu tief gerät. Übrig bleibt ein Ton, der größer ist als der, der ihn spielt. Abends um acht stehen oft drei Leute Schlange, jeder mit einem Koffer in der Hand, und keiner drängelt: Zuhören gehört hier dazu.
Das Treppenhaus | Vier Etagen Hall, und oben wohnt jemand, der mitsingt.
Die Telefonzelle | Sie passt nur für eine Stimme. Dafür klingt die wie im Studio.
`,
  ),
  story(
    'Ein Brot entsteht',
    'food',
    `
Mehl, Wasser, Geduld | Der Teig ruht. Der Bäcker nicht. Das kommt hinein: * 800 g Roggenmehl, so dunkel wie möglich * 200 g Weizenmehl * 700 ml Wasser, handwarm * 150 g Sauerteig, der älter ist als der Lehrling * 20 g Salz und eine Nacht Zeit
Hitze | 240 Grad, ein Schwall Dampf, und die Kruste beginnt zu singen. | 0:12
Um sechs geht die Tür auf | Die Erste in der Schlange ist immer Frau Nowak.
`,
  ),
  story(
    'Backstage mit Mira Falk',
    'portrait',
    `
Noch zwei Stunden | Tee mit Ingwer, Socken mit Löchern, kein Lampenfieber. Sagt sie. Auf dem Tisch liegen drei Zettel mit drei verschiedenen Reihenfolgen für denselben Abend. „Die erste ist für den Kopf, die zweite fürs Herz“, sagt Mira Falk und faltet die dritte zu einem Flieger. Er kommt bis zum Türrahmen. Das gilt als gutes Zeichen, seit er in Lindental einmal bis auf den Flur geflogen ist und das Konzert danach vier Zugaben hatte.
Soundcheck | „Ein bisschen mehr von mir, bitte.“ Der Saal lacht. | 0:18
Licht aus | Achthundert Menschen halten die Luft an.
`,
  ),
];
