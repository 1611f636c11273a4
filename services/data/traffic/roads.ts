/** A point on a road that messages refer to, such as a junction or a town. */
export interface RoadPoint {
  /**
   * Not unique across roads: "Hagen" is on both B7 and B54. It may contain spaces, hyphens and
   * slashes, but not a comma followed by a space, which would end the place in the text.
   */
  name: string;
  /**
   * In decimal degrees, and before the longitude in the text. Two decimals place a point to within
   * about a kilometre.
   */
  latitude: number;
  longitude: number;
}

/**
 * One road with its signposted ends and the points known along it. The two end names are plain
 * labels without coordinates and need not occur among the points: A4 ends in Görlitz, but its last
 * point is Gummersbach.
 */
export interface Road {
  identifier: string;
  beginName: string;
  endName: string;
  /**
   * Keeps the order of the text, so points that are neighbours on the road must be neighbours in
   * the line. Each road in the list has at least two points, enough for a stretch with two
   * different ends; L418 has exactly two.
   */
  points: readonly RoadPoint[];
}

/** "A1 | start | end | place 51.00 6.90, place 51.10 7.00" */
const roadsOf = (lines: string): Road[] =>
  lines
    .trim()
    .split('\n')
    .map((line) => {
      // The separator needs a space on both sides, so the hyphens and slashes in place names do no
      // harm. Missing fields become empty strings, which keeps the split below from failing.
      const [identifier = '', beginName = '', endName = '', places = ''] = line.split(' | ');
      // An empty list of places still yields one point, because splitting an empty string returns
      // one empty string.
      const points = places.split(', ').map((place) => {
        // The first group is greedy but must leave two numbers at the end, so names with spaces
        // stay whole: "Bad Oeynhausen 52.21 8.80" gives "Bad Oeynhausen", "52.21" and "8.80". The
        // pattern has no minus sign, so it matches only coordinates north of the equator and east
        // of Greenwich. When nothing matches, exec returns null and the empty array stands in for
        // it.
        const [, name = '', latitude, longitude] = /^(.+) ([\d.]+) ([\d.]+)$/.exec(place) ?? [];
        // A place that didn't match isn't dropped: its name is empty and both coordinates are NaN,
        // since Number(undefined) is NaN. Check the spelling of a new place with this in mind,
        // because no error is thrown.
        return { name, latitude: Number(latitude), longitude: Number(longitude) };
      });
      return { identifier, beginName, endName, points };
    });

/**
 * Parsed once, when the module loads. A junction of two roads is written in both lines and becomes
 * two separate points: Kamener Kreuz has 51.58 7.68 in A1 and in A2. Change such a pair together,
 * because nothing links them. Equal names don't guarantee equal coordinates, as Köln-West differs
 * slightly between A1 and A4.
 */
export const roads: readonly Road[] = roadsOf(`
A1 | Lübeck | Saarbrücken | Erfttal 50.82 6.82, Köln-West 50.93 6.85, Köln-Nord 51.02 6.90, Leverkusen 51.04 7.01, Burscheid 51.09 7.11, Wuppertal-Nord 51.30 7.24, Hagen-West 51.34 7.42, Dortmund/Unna 51.52 7.63, Kamener Kreuz 51.58 7.68, Münster-Süd 51.90 7.58
A2 | Oberhausen | Berlin | Oberhausen 51.52 6.82, Bottrop 51.54 6.96, Gelsenkirchen-Buer 51.58 7.06, Recklinghausen 51.58 7.22, Dortmund-Nordwest 51.58 7.42, Kamener Kreuz 51.58 7.68, Hamm 51.62 7.84, Beckum 51.75 8.05, Gütersloh 51.88 8.42, Bielefeld-Ost 52.00 8.62, Herford 52.11 8.70, Porta Westfalica 52.22 8.93
A3 | Emmerich | Passau | Emmerich 51.86 6.26, Wesel 51.67 6.67, Dinslaken 51.57 6.78, Duisburg-Kaiserberg 51.44 6.81, Ratingen-Ost 51.30 6.89, Hilden 51.18 6.97, Leverkusen 51.04 7.01, Köln-Mülheim 50.97 7.03, Heumar 50.91 7.08, Siebengebirge 50.67 7.29
A4 | Aachen | Görlitz | Aachen-Laurensberg 50.81 6.07, Eschweiler 50.82 6.27, Düren 50.84 6.48, Kerpen 50.88 6.68, Köln-West 50.90 6.86, Köln-Poll 50.91 7.00, Bergisch Gladbach-Frankenforst 50.94 7.15, Gummersbach 50.99 7.55
A30 | Bad Bentheim | Bad Oeynhausen | Rheine-Nord 52.30 7.45, Ibbenbüren 52.27 7.72, Lotte 52.28 7.92, Kirchlengern 52.20 8.63, Bad Oeynhausen 52.21 8.80
A31 | Emden | Bottrop | Gronau 52.21 7.09, Ahaus 52.07 7.05, Borken 51.85 6.92, Dorsten-West 51.66 6.93, Bottrop 51.56 6.94
A33 | Osnabrück | Bad Wünnenberg | Halle 52.06 8.36, Bielefeld-Zentrum 51.96 8.52, Paderborn-Zentrum 51.72 8.72, Paderborn-Mönkeloh 51.69 8.73
A40 | Venlo | Dortmund | Straelen 51.44 6.24, Moers 51.45 6.62, Duisburg-Häfen 51.44 6.74, Mülheim-Heißen 51.44 6.92, Essen-Zentrum 51.45 7.00, Essen-Kray 51.47 7.08, Gelsenkirchen-Süd 51.48 7.12, Bochum-Ruhrstadion 51.49 7.24, Dortmund-West 51.50 7.38
A42 | Kamp-Lintfort | Dortmund | Kamp-Lintfort 51.49 6.56, Duisburg-Beeck 51.49 6.75, Oberhausen-Zentrum 51.49 6.86, Essen-Nord 51.50 7.00, Herne 51.54 7.20, Castrop-Rauxel 51.56 7.33
A43 | Münster | Wuppertal | Münster-Süd 51.90 7.58, Dülmen 51.82 7.28, Marl-Nord 51.70 7.16, Recklinghausen 51.59 7.18, Herne 51.53 7.20, Bochum-Laer 51.47 7.28, Witten-Heven 51.43 7.31, Sprockhövel 51.35 7.25
A44 | Aachen | Kassel | Jülich-West 50.92 6.34, Düsseldorf-Flughafen 51.28 6.77, Ratingen-Ost 51.30 6.89, Velbert 51.34 7.04, Soest 51.55 8.13, Erwitte 51.58 8.38, Lichtenau 51.57 8.88
A45 | Dortmund | Aschaffenburg | Dortmund-Süd 51.46 7.46, Schwerte-Ergste 51.42 7.56, Hagen-Süd 51.32 7.53, Lüdenscheid-Nord 51.24 7.62, Meinerzhagen 51.11 7.66, Olpe 51.04 7.85, Siegen 50.90 8.00
A46 | Heinsberg | Bestwig | Erkelenz 51.08 6.33, Grevenbroich 51.10 6.57, Düsseldorf-Bilk 51.19 6.77, Hilden 51.18 6.93, Haan-Ost 51.20 7.04, Wuppertal-Barmen 51.28 7.20, Hagen-Elsey 51.37 7.57, Arnsberg 51.39 8.06
A52 | Mönchengladbach | Marl | Mönchengladbach-Nord 51.21 6.42, Kaarst 51.23 6.62, Düsseldorf-Nord 51.28 6.78, Breitscheid 51.37 6.86, Essen-Rüttenscheid 51.43 6.99, Essen-Bergerhausen 51.43 7.04
A57 | Kleve | Köln | Goch 51.68 6.17, Kamp-Lintfort 51.51 6.51, Moers 51.45 6.62, Krefeld-Zentrum 51.34 6.60, Neuss-Hafen 51.19 6.71, Dormagen 51.10 6.83, Köln-Chorweiler 51.03 6.90, Köln-Ehrenfeld 50.96 6.92
A59 | Dinslaken | Bonn | Duisburg-Zentrum 51.43 6.78, Düsseldorf-Garath 51.14 6.91, Monheim 51.09 6.92, Köln-Porz 50.88 7.06, Troisdorf 50.81 7.14, Bonn-Vilich 50.75 7.13
A61 | Venlo | Hockenheim | Mönchengladbach-Holt 51.18 6.39, Jackerath 51.04 6.46, Bedburg 51.00 6.57, Kerpen 50.88 6.68, Erftstadt 50.80 6.79, Rheinbach 50.63 6.97
A555 | Köln | Bonn | Köln-Süd 50.89 6.95, Wesseling 50.83 6.98, Bornheim 50.77 7.01, Bonn-Nord 50.74 7.06
A565 | Bonn | Meckenheim | Bonn-Nord 50.74 7.06, Bonn-Endenich 50.72 7.07, Bonn-Hardtberg 50.70 7.06, Meckenheim-Nord 50.64 7.03
B1 | Aachen | Küstrin | Mülheim 51.43 6.88, Dortmund-Mitte 51.50 7.46, Dortmund-Aplerbeck 51.50 7.56, Unna 51.54 7.69, Werl 51.55 7.91, Soest 51.57 8.10, Paderborn 51.71 8.75
B7 | Venlo | Rochlitz | Düsseldorf-Oberkassel 51.23 6.75, Mettmann 51.25 6.97, Wuppertal-Elberfeld 51.26 7.15, Hagen 51.36 7.47
B9 | Kranenburg | Lauterbourg | Kleve 51.79 6.14, Geldern 51.52 6.33, Krefeld 51.33 6.56, Köln-Worringen 51.07 6.87, Bonn-Bad Godesberg 50.68 7.16
B51 | Stuhr | Saargemünd | Münster 51.96 7.63, Telgte 51.98 7.79, Warendorf 51.95 7.99, Euskirchen 50.66 6.79, Bad Münstereifel 50.55 6.76
B54 | Gronau | Wiesbaden | Steinfurt 52.15 7.34, Münster 51.96 7.63, Lünen 51.61 7.52, Hagen 51.36 7.47, Siegen 50.87 8.02
B55 | Jülich | Rheda-Wiedenbrück | Bergheim 50.95 6.64, Gummersbach 51.03 7.56, Olpe 51.03 7.85, Meschede 51.35 8.28, Lippstadt 51.67 8.34
B224 | Raesfeld | Solingen | Dorsten 51.66 6.96, Gladbeck 51.57 6.98, Essen 51.46 7.01, Velbert 51.34 7.04, Solingen 51.17 7.08
B236 | Olfen | Winterberg | Lünen 51.61 7.52, Dortmund-Scharnhorst 51.54 7.53, Schwerte 51.44 7.57, Altena 51.29 7.67, Schmallenberg 51.15 8.28
B264 | Aachen | Köln | Eschweiler 50.82 6.26, Düren 50.80 6.48, Kerpen 50.87 6.70, Frechen 50.91 6.81
L418 | Wuppertal | Remscheid | Wuppertal-Sonnborn 51.24 7.10, Wuppertal-Ronsdorf 51.23 7.19
`);
