const { require: load } = require('tsx/cjs/api')
const { publishSettings, readSample, readSettings } = load('./src/config/settings.ts', __filename)

publishSettings(readSettings(readSample()))

const base = {
  testEnvironment: '<rootDir>/jest/environment.js',
  setupFiles: ['<rootDir>/jest/setup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    '/node_modules/(?!(jest-)?react-native|@react-native|@react-navigation|expo|@expo|react-redux|@reduxjs|immer|marked)',
  ],
}
/** The tests in these folders run twice, for Android and for iOS, because their code depends on the system. */
const twice = ['App', 'components', 'hooks', 'navigation', 'pages', 'platform', 'startup'].map(
  (name) => `src/${name}`,
)

module.exports = {
  // On a busy machine, the first test of a file may take long, because it loads the modules.
  testTimeout: 20_000,
  projects: [
    ...['android', 'ios'].map((platform) => ({
      ...base,
      preset: `jest-expo/${platform}`,
      setupFiles: [...base.setupFiles, '<rootDir>/jest/parts.ts'],
      testMatch: twice.map((path) => `<rootDir>/${path}{/**/*,}.test.ts?(x)`),
    })),
    {
      ...base,
      preset: 'jest-expo/android',
      displayName: 'logic',
      testMatch: ['<rootDir>/{src,sandbox,scripts}/**/*.test.ts?(x)'],
      testPathIgnorePatterns: twice.map((path) => `<rootDir>/${path}[/.]`),
    },
  ],
}
