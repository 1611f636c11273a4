module.exports = (api) => {
  const isBrowserBuild = api.caller(
    (caller) => caller?.name === 'metro' && caller.platform === 'web',
  );
  return {
    // The browser's animations run in the page itself: nothing has to move to another thread.
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isBrowserBuild ? ['./scripts/babel/directImports.js'] : [],
  };
};
