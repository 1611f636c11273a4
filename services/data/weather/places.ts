/** Places with weather data. Two of them share a name, and three are outside the region. */
type Row = readonly [
  locationId: number,
  name: string,
  district: string,
  region: string,
  latitude: number,
  longitude: number,
  altitude: number,
  postalCodes: string,
];

/**
 * The locationId identifies a place, not its name: 1009 and 1010 are both called Büderich and
 * differ in their district, Kreis Wesel and Rhein-Kreis Neuss. Postal codes are separated by
 * exactly one space; a second space would produce an empty code.
 */
const home: readonly Row[] = [
  [1001, 'Aachen', 'Städteregion Aachen', 'Eifel', 50.776, 6.084, 173, '52062 52064 52074'],
  [1002, 'Arnsberg', 'Hochsauerlandkreis', 'Sauerland', 51.396, 8.064, 210, '59755 59821'],
  [1003, 'Bad Münstereifel', 'Kreis Euskirchen', 'Eifel', 50.556, 6.766, 280, '53902'],
  [1004, 'Bielefeld', 'Bielefeld', 'Ostwestfalen', 52.021, 8.532, 118, '33602 33615 33739'],
  [1005, 'Bochum', 'Bochum', 'Ruhrgebiet', 51.482, 7.216, 100, '44787 44801 44892'],
  [1006, 'Bonn', 'Bonn', 'Rheinland', 50.737, 7.098, 60, '53111 53113 53229'],
  [1007, 'Borken', 'Kreis Borken', 'Münsterland', 51.844, 6.858, 50, '46325'],
  [1008, 'Bottrop', 'Bottrop', 'Ruhrgebiet', 51.524, 6.929, 60, '46236 46244'],
  [1009, 'Büderich', 'Kreis Wesel', 'Niederrhein', 51.629, 6.575, 20, '46487'],
  [1010, 'Büderich', 'Rhein-Kreis Neuss', 'Niederrhein', 51.252, 6.694, 35, '40667'],
  [1011, 'Detmold', 'Kreis Lippe', 'Ostwestfalen', 51.936, 8.879, 134, '32756 32758'],
  [1012, 'Dortmund', 'Dortmund', 'Ruhrgebiet', 51.514, 7.465, 86, '44135 44137 44263'],
  [1013, 'Duisburg', 'Duisburg', 'Ruhrgebiet', 51.435, 6.762, 31, '47051 47057 47279'],
  [1014, 'Düsseldorf', 'Düsseldorf', 'Rheinland', 51.226, 6.774, 38, '40210 40213 40589'],
  [1015, 'Essen', 'Essen', 'Ruhrgebiet', 51.456, 7.012, 116, '45127 45130 45357'],
  [1016, 'Gelsenkirchen', 'Gelsenkirchen', 'Ruhrgebiet', 51.518, 7.086, 60, '45879 45897'],
  [1017, 'Gütersloh', 'Kreis Gütersloh', 'Ostwestfalen', 51.907, 8.379, 75, '33330 33332'],
  [1018, 'Hagen', 'Hagen', 'Sauerland', 51.361, 7.475, 106, '58089 58095'],
  [1019, 'Hamm', 'Hamm', 'Westfalen', 51.674, 7.82, 63, '59063 59065'],
  [1020, 'Kleve', 'Kreis Kleve', 'Niederrhein', 51.789, 6.139, 16, '47533'],
  [1021, 'Köln', 'Köln', 'Rheinland', 50.938, 6.96, 53, '50667 50733 51149'],
  [1022, 'Krefeld', 'Krefeld', 'Niederrhein', 51.333, 6.564, 39, '47798 47805'],
  [1023, 'Leverkusen', 'Leverkusen', 'Rheinland', 51.033, 6.984, 60, '51373 51379'],
  [1024, 'Lüdenscheid', 'Märkischer Kreis', 'Sauerland', 51.219, 7.627, 420, '58507 58511'],
  [1025, 'Minden', 'Kreis Minden-Lübbecke', 'Ostwestfalen', 52.289, 8.917, 42, '32423 32427'],
  [1026, 'Mönchengladbach', 'Mönchengladbach', 'Niederrhein', 51.195, 6.442, 70, '41061 41236'],
  [1027, 'Monschau', 'Städteregion Aachen', 'Eifel', 50.555, 6.241, 440, '52156'],
  [1028, 'Mülheim an der Ruhr', 'Mülheim', 'Ruhrgebiet', 51.427, 6.883, 26, '45468 45481'],
  [1029, 'Münster', 'Münster', 'Münsterland', 51.961, 7.628, 60, '48143 48149 48167'],
  [1030, 'Neuss', 'Rhein-Kreis Neuss', 'Niederrhein', 51.198, 6.692, 40, '41460 41472'],
  [1031, 'Paderborn', 'Kreis Paderborn', 'Ostwestfalen', 51.719, 8.754, 110, '33098 33106'],
  [1032, 'Recklinghausen', 'Kreis Recklinghausen', 'Ruhrgebiet', 51.614, 7.198, 85, '45657'],
  [1033, 'Siegen', 'Kreis Siegen-Wittgenstein', 'Siegerland', 50.875, 8.024, 290, '57072'],
  [1034, 'Soest', 'Kreis Soest', 'Westfalen', 51.571, 8.106, 90, '59494'],
  [1035, 'Winterberg', 'Hochsauerlandkreis', 'Sauerland', 51.195, 8.53, 670, '59955'],
  [1036, 'Wuppertal', 'Wuppertal', 'Bergisches Land', 51.256, 7.151, 157, '42103 42275'],
];

/**
 * Each row here needs an entry with the same locationId in the table of states below. Without one,
 * the place would silently be assigned to Nordrhein-Westfalen.
 */
const beyond: readonly Row[] = [
  [2001, 'Kassel', 'Kassel', 'Nordhessen', 51.313, 9.48, 167, '34117'],
  [2002, 'Osnabrück', 'Osnabrück', 'Osnabrücker Land', 52.279, 8.047, 63, '49074'],
  [2003, 'Wissen', 'Kreis Altenkirchen', 'Westerwald', 50.782, 7.736, 160, '57537'],
];

/**
 * Holds only the exceptions to the default state. Partial makes a lookup possibly undefined, which
 * is why the converter needs its fallback.
 */
const states: Partial<Record<number, string>> = {
  2001: 'Hessen',
  2002: 'Niedersachsen',
  2003: 'Rheinland-Pfalz',
};

/**
 * Expands a row into the full record, adding the continent and country that all the places share.
 * Row 2001 finds "Hessen" in the table of states, while 1021 has no entry and falls back to
 * "Nordrhein-Westfalen". The codes "50667 50733 51149" become a list of three strings.
 */
const toPlace = (row: Row) => {
  // Read by position: latitude, longitude and altitude are all numbers, so a swapped pair would
  // still compile.
  const [locationId, name, district, region, latitude, longitude, altitude, postalCodes] = row;
  return {
    locationId,
    name,
    district,
    region,
    coordinate: { altitude, latitude, longitude },
    continent: 'Europa',
    state: 'Bundesrepublik Deutschland',
    federalState: states[locationId] ?? 'Nordrhein-Westfalen',
    postalCodes: postalCodes.split(' '),
  };
};

/**
 * Derived from the converter, so a field added or renamed there changes this type without a second
 * edit.
 */
export type WeatherPlace = ReturnType<typeof toPlace>;

/**
 * Converted once at load and shared by its importers. The 36 places of the region come first,
 * followed by the three others. A search by name alone would stop at the first Büderich, the one
 * in Kreis Wesel.
 */
export const places: readonly WeatherPlace[] = [...home, ...beyond].map(toPlace);
