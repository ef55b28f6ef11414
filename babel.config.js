module.exports = {
  presets: ['babel-preset-expo'],
  // Metro splits the bundle at dynamic imports. In the tests, they become calls of `require`.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
}
