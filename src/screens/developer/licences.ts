/** The build puts the table of the packages in this app here: see `scripts/metro/licences.js`. */
export const licencesText = '@@licences@@';
