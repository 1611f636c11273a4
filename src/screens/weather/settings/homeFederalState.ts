/** Places elsewhere aren't offered: the station's weather ends at its border. */
export const homeFederalState = 'Nordrhein-Westfalen';
