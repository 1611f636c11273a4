// An entry of its own: what carries files is not needed before the first page.
export * from './src/files';
