// An entry of its own: the messenger's tab shows the flag from the start, the client comes later.
export * from './src/update';
