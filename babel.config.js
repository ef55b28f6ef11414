module.exports = {
  presets: ['babel-preset-expo'],
  // Metro splits the bundle at dynamic imports; Node, which runs the tests, takes them as calls.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
}
