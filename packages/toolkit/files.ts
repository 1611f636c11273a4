// A separate entry point, because the first page doesn't need the file functions.
export * from './src/files';
