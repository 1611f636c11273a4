// A separate entry point, because the messenger's tab shows the flag before the client is loaded.
export * from './src/update';
