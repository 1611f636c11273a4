// An entry of its own: who takes errors and analytics from the toolkit doesn't carry the cache along.
export * from './src/cache';
