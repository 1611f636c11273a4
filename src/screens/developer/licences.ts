/** The build inserts the table of the app's packages here: see `scripts/metro/licences.js`. */
export const licencesText = '@@licences@@';
