/** Other places aren't offered, because the station's weather covers only this state. */
export const homeFederalState = 'Nordrhein-Westfalen';
