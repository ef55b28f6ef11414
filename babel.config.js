module.exports = {
  presets: ['babel-preset-expo'],
  // Metro splits the bundle at dynamic imports. For the tests, which have no bundle, they become `require` calls.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
}
