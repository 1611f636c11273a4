module.exports = (api) => {
  const isBrowserBuild = api.caller(
    (caller) => caller?.name === 'metro' && caller.platform === 'web',
  );
  return {
    // The browser's animations run in the page itself: nothing has to move to another thread.
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: [
      // Unit tests run in Node, which takes the libraries' other form.
      ...(isBrowserBuild && !api.env('test') ? ['./scripts/babel/directImports.js'] : []),
      ...(api.env('test') ? ['./scripts/babel/importsInTests.js'] : []),
    ],
  };
};
