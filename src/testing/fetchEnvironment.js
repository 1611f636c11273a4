const { TestEnvironment } = require('jest-environment-jsdom');

/** A browser environment that sends real requests: jsdom itself has no `fetch`. */
module.exports = class FetchEnvironment extends TestEnvironment {
  async setup() {
    await super.setup();
    Object.assign(this.global, {
      fetch,
      Headers,
      Request,
      Response,
      AbortController,
      AbortSignal,
      TextDecoder,
      TextEncoder,
    });
  }
};
