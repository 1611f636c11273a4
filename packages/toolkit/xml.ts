// A separate entry point, because the first page doesn't need the parser.
export * from './src/xml';
