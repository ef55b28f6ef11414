const { getDefaultConfig } = require('expo/metro-config')
const { require: load } = require('tsx/cjs/api')
const { publishSettings } = load('./src/config/settings.ts', __filename)

const settings = publishSettings()
const config = getDefaultConfig(__dirname)

/**
 * Files that packages import, but that no page of the web build uses. Otherwise every visitor would load
 * them at the start, with everything that they import.
 */
const UNUSED_ON_WEB = [
  // Imports all of react-native for one function. The stack navigator also works without it, as in the apps.
  /^\.\.\/InteractionManager$/,
  /^\.\/components\/Animated(FlatList|SectionList)$/,
  /^\.\/HeaderSearchBar\.js$/,
  // The app draws its own tab bars.
  /^\.\/BottomTabItem\.js$/,
]

module.exports = {
  ...config,
  // After a change of the settings, the code is bundled again.
  cacheVersion: JSON.stringify(settings),
  resolver: {
    ...config.resolver,
    resolveRequest(context, name, platform) {
      if (platform !== 'web') return context.resolveRequest(context, name, platform)
      if (UNUSED_ON_WEB.some((file) => file.test(name))) return { type: 'empty' }
      const file = name === './useLinking' ? `${__dirname}/src/navigation/useLinking.web` : name
      return context.resolveRequest(context, file, platform)
    },
  },
}
