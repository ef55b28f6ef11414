const { getDefaultConfig } = require('expo/metro-config')
const { require: load } = require('tsx/cjs/api')
const { publishSettings } = load('./src/config/settings.ts', __filename)

const settings = publishSettings()

module.exports = {
  ...getDefaultConfig(__dirname),
  // Code that was bundled with other settings is bundled again.
  cacheVersion: JSON.stringify(settings),
}
