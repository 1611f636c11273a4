/** Name, short name, ground and town. */
type Club = readonly [name: string, microname: string, venue: string, town: string];

/**
 * The position in this list is the club's number: football.ts builds fixtures from it and sends
 * 100 plus the position as team id, so Marienau is 100 and Weißensee 107. The round-robin there
 * needs an even number of clubs and one kick-off time per pair.
 */
export const leagueClubs: readonly Club[] = [
  ['SV Marienau', 'Marienau', 'Kanalstadion', 'Marienau'],
  ['Eintracht Lindenau', 'Lindenau', 'Arena am Ring', 'Lindenau'],
  ['1. FC Hohenried', 'Hohenried', 'Waldkampfbahn', 'Hohenried'],
  ['Borussia Altenhagen', 'Altenhag.', 'Stadion am Hüttenweg', 'Altenhagen'],
  ['Fortuna Kranzbach', 'Kranzbach', 'Mühlenwiese', 'Kranzbach'],
  ['TuS Steinach', 'Steinach', 'Sportpark Nord', 'Steinach'],
  ['VfR Grünthal', 'Grünthal', 'Stadion im Tal', 'Grünthal'],
  ['Union Weißensee', 'Weißensee', 'Seestadion', 'Weißensee'],
];

/** The clubs in the cup, which play on the same days as the league. */
export const cupClubs: readonly Club[] = [
  ['SG Lauterberg', 'Lauterberg', 'Bergstadion', 'Lauterberg'],
  ['FSV Nordhafen', 'Nordhafen', 'Platz an der Mole', 'Nordhafen'],
  ['Blau-Weiß Erlental', 'Erlental', 'Erlenkampfbahn', 'Erlental'],
  ['TSV Sankt Konrad', 'St. Konrad', 'Klosterwiese', 'Sankt Konrad'],
];

/**
 * League clubs must come first, because the cup draw adds the length of the league list to reach
 * its own clubs, here 8 to 11.
 */
export const clubs: readonly Club[] = [...leagueClubs, ...cupClubs];
