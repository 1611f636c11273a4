module.exports = (api) => {
  const isBrowserBuild = api.caller(
    (caller) => caller?.name === 'metro' && caller.platform === 'web',
  );
  return {
    // The browser's animations run in the page itself: nothing has to move to another thread.
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    // Unit tests run in Node, which takes the libraries' other form.
    plugins: isBrowserBuild && !api.env('test') ? ['./scripts/babel/directImports.js'] : [],
  };
};
