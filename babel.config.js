module.exports = (api) => {
  const isBrowserBuild = api.caller(
    (caller) => caller?.name === 'metro' && caller.platform === 'web',
  );
  return {
    // In the browser, animations run on the page's own thread, so they need no worklets.
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: [
      // Unit tests run in Node, which needs other builds of the libraries.
      ...(isBrowserBuild && !api.env('test') ? ['./scripts/babel/directImports.js'] : []),
      ...(api.env('test') ? ['./scripts/babel/importsInTests.js'] : []),
    ],
  };
};
