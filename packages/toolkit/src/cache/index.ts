export { CacheQRX } from './CacheQRX';
export * from './types';
