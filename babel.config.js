// A module runs when it is first needed: a screen costs nothing until it is opened.
module.exports = { presets: [['babel-preset-expo', { lazyImports: true }]] };
