// A separate entry point, so that code that uses only errors and analytics doesn't load the cache.
export * from './src/cache';
