/**
 * The studio's automatic answers. "[du|Sie]" follows the station's way of addressing its
 * listeners, "{name}" and "{title}" come from the message.
 */
export interface Topic {
  /** Tested against the message's text; the first matching topic is used. */
  pattern: RegExp;
  /**
   * `compose` takes the entry at (sum of the text + answers so far) % length, so a repeated
   * message moves on to the next one: with three answers and a sum of 10, index 1 comes first,
   * then 2.
   */
  answers: readonly string[];
}

/**
 * The order decides, from specific to general. "Hallo, spielt ihr mein Lied?" is a music wish,
 * because greetings and questions come later. The lookbehind keeps "Glückwunsch" out of the
 * wishes, so that it reaches the greetings to pass on, and "Staub" is no traffic jam. The last
 * pattern matches any text, even an empty one, and must stay last. The patterns have no `g` flag,
 * which would make `test` remember its position between messages.
 */
export const topics: readonly Topic[] = [
  {
    pattern: /\b(stau(?!b)|blitzer|unfall|vollsperrung|a ?\d{1,3}\b)/i,
    answers: [
      'Danke für den Hinweis! Ich gebe das gleich an die Verkehrsredaktion weiter. Gute Fahrt [dir|Ihnen], und bitte nur als Beifahrer tippen.',
      'Super, das hilft allen, die gerade unterwegs sind. Wir schauen es uns an und nehmen es in die nächsten Verkehrsmeldungen.',
    ],
  },
  {
    pattern: /(?<!glück)wunsch|wünsch\w* (mir|uns)|spielt|spielen|song|lied|musik|\bband\b|album/i,
    answers: [
      'Schöne Idee! Die Musikredaktion hat den Wunsch auf dem Tisch. Mit etwas Glück läuft er noch heute.',
      'Notiert! Für wen sollen wir den Titel spielen? Dann grüßen wir gleich mit.',
      'Den hatten wir schon viel zu lange nicht mehr. Ich rede mit den Kollegen im Studio.',
    ],
  },
  {
    pattern: /gruß|grüß|glückwunsch|geburtstag|hochzeit/i,
    answers: [
      'Wie schön! Wir richten es gern aus. [Bleib|Bleiben Sie] dran, die Grüße kommen kurz vor der vollen Stunde.',
      'Machen wir! [Verrätst du|Verraten Sie] uns noch, wo gefeiert wird?',
    ],
  },
  {
    pattern: /danke|toll|super|klasse|liebe|schön|spitze|wünsch/i,
    answers: [
      'Das freut uns riesig! Ich hänge [deine|Ihre] Nachricht im Studio an die Wand.',
      'Danke, das tut gut! Wir sagen es allen weiter, die an der Sendung mitarbeiten.',
    ],
  },
  {
    pattern: /schlecht|nerv|ärger|leider|kaputt|geht nicht|funktioniert|fehler/i,
    answers: [
      'Danke für die offenen Worte. Ich kümmere mich darum und melde mich, sobald ich mehr weiß.',
      'Das sollte so nicht sein. [Magst du|Mögen Sie] kurz beschreiben, wann es passiert ist? Dann können wir gezielt nachsehen.',
    ],
  },
  {
    pattern: /\?/,
    answers: [
      'Gute Frage! Ich höre mich in der Redaktion um und schreibe [dir|Ihnen] gleich zurück.',
      'Da muss ich selbst kurz nachsehen. Einen Moment bitte!',
    ],
  },
  {
    pattern: /^(hallo|hi|hey|moin|guten|servus|tach)\b/i,
    answers: [
      'Hallo{name}! Schön, von [dir|Ihnen] zu hören. Was können wir für [dich|Sie] tun?',
      'Hallo{name} und liebe Grüße aus dem Studio! Was gibt es Neues?',
    ],
  },
  {
    pattern: /^/,
    answers: [
      'Danke für [deine|Ihre] Nachricht{name}! Wir haben sie im Studio gelesen.',
      'Ist angekommen, vielen Dank! Die Redaktion liest mit.',
      'Spannend! [Erzähl|Erzählen Sie] uns gern noch ein bisschen mehr davon.',
    ],
  },
];

/**
 * The keys also define the allowed values of `Message.kind`, so a new kind of file starts here. A
 * kind takes precedence over title and topics.
 */
export const aboutFiles = {
  image: [
    'Was für ein schönes Bild! Dürfen wir es auf unserer Seite zeigen?',
    'Danke für das Foto! Das ganze Studio schaut gerade mit.',
  ],
  audio: [
    'Danke für die Sprachnachricht! Wir hören gleich rein. Dürfen wir sie auch im Programm spielen?',
    'Schöne Stimme! Wir melden uns, wenn wir [dich|Sie] im Radio hören lassen.',
  ],
  video: ['Danke für das Video! Wir sehen es uns in der nächsten Musikpause in Ruhe an.'],
};

/**
 * For messages with a title that is no form step. `compose` removes a leading word with a colon,
 * so "Sendung: Morgenshow" appears as "Morgenshow".
 */
export const aboutProgramme = [
  'Danke für [deine|Ihre] Nachricht zu „{title}“! Wir geben sie gleich an das Team der Sendung weiter.',
  'Schön, dass [du|Sie] bei „{title}“ [dabei bist|dabei sind]! Die Kolleginnen und Kollegen freuen sich über jede Rückmeldung.',
];

/**
 * Sent only once a form is complete. If its number of questions is unknown, the last step is not
 * counted: "2 von 4" gets no answer, "3 von 4" gets this one.
 */
export const aboutForm = [
  'Danke, jetzt haben wir alles beisammen! Wenn wir noch etwas wissen möchten, schreiben wir [dir|Ihnen] hier.',
];
