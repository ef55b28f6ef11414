const { getDefaultConfig } = require('expo/metro-config')
const { require: load } = require('tsx/cjs/api')
const { publishSettings } = load('./src/config/settings.ts', __filename)

const settings = publishSettings()
const config = getDefaultConfig(__dirname)

/**
 * Files that packages import in vain: no page of the web build uses them, and the first visit would
 * load them with all that they bring.
 */
const UNUSED_ON_WEB = [
  // Takes one function from the whole of react-native. In the apps, the stack does without it, too.
  /^\.\.\/InteractionManager$/,
  // Lists that belong to `Animated`.
  /^\.\/components\/Animated(FlatList|SectionList)$/,
  // The search in the headers of the navigation.
  /^\.\/HeaderSearchBar\.js$/,
]

module.exports = {
  ...config,
  // Code that was bundled with other settings is bundled again.
  cacheVersion: JSON.stringify(settings),
  resolver: {
    ...config.resolver,
    resolveRequest: (context, name, platform) =>
      platform === 'web' && UNUSED_ON_WEB.some((file) => file.test(name))
        ? { type: 'empty' }
        : context.resolveRequest(context, name, platform),
  },
}
