export * from './quasslSlice';
export type * from './types';
