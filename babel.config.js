module.exports = (api) => {
  // As in the app, a module runs when it is first needed: a screen's test does not read all other screens.
  const lazyImports = api.env('test');
  return { presets: [['babel-preset-expo', { lazyImports }]] };
};
