/*
 * Supplies short video results for search words, grouped by the picture theme that suits them.
 * Each group is written as plain text, one clip per line with a bar between title and text, and
 * becomes a list of entries once, when the module loads.
 */
import { entries, type Entry } from './texts';

/**
 * One picture key serves all clips of a group, so a clip that needs another theme belongs in
 * another group.
 */
interface ClipTable {
  picture: string;
  clips: readonly Entry[];
}

/**
 * Parses the text straight away, so the tables below hold finished entries. Neither a title nor
 * its text should contain a bar, since that is the separator.
 */
const table = (picture: string, clips: string): ClipTable => ({ picture, clips: entries(clips) });

/** Results for the app's own search suggestions. */
export const clipTables: readonly ClipTable[] = [
  table(
    'comedy',
    `
Comedy im Waschsalon | Fünf Minuten Programm, dann schleudert die Maschine. Ein harter Saal.
Die kürzeste Comedy der Stadt | Eine Pointe, eine Haltestelle, ein Bus, der zu früh kommt.
Comedy mit Untertiteln | Jannis Brandt erzählt einen Witz in drei Sprachen. Gelacht wird in der vierten.
Satire aus dem Sitzungssaal | Tagesordnungspunkt sieben: Wer hat die Kekse bestellt?
Was darf Satire im Treppenhaus? | Ein Aushang, elf Antworten und eine sehr genaue Hausverwaltung.
`,
  ),
  table(
    'music',
    `
Der Klang der 80er | Ein Synthesizer aus dem Keller, frisch entstaubt und sofort wieder zu laut.
80er-Hits auf der Kirchenorgel | Organistin Veit zieht alle Register. Die Haare sitzen.
`,
  ),
  table(
    'food',
    `
Drei Rezepte für altes Brot | Suppe, Salat, Kuchen: Im Kasten bleibt nichts liegen.
Rezepte aus dem Notizbuch | Oma Grete misst in Tassen. Aber in welchen?
`,
  ),
  table(
    'nature',
    `
Ein Spaziergang im Nebel | Man sieht nichts und hört dafür alles.
Spaziergang mit Förster | Drei Kilometer, neunzehn Vogelstimmen, ein nasser Hund.
`,
  ),
  table(
    'literature',
    `
Bücher, die nach Sommer riechen | Die Buchhändlerin von nebenan hat geschnuppert.
Wo alte Bücher wohnen | Im Magazin sind es immer 18 Grad, auch im August.
So entsteht ein Hörbuch | Neun Stunden Text, ein Sprecher und sehr viel lauwarmer Tee.
Ein Hörbuch für die Badewanne | Kapitel eins: Das Wasser läuft.
`,
  ),
  table(
    'city',
    `
NRW von oben | Vom Rhein bis zur Weser in neunzig Sekunden.
Die kleinste Kneipe in NRW | Vier Hocker, ein Zapfhahn und trotzdem ein Stammtisch.
`,
  ),
];
