import * as native from 'react-native'

/*
 * React Native loads each of its parts when it is first used. With an empty cache, that can take longer
 * than the timeout of a test, so this file loads the parts before the first test begins.
 */
const PARTS =
  'ActivityIndicator Animated BackHandler FlatList I18nManager Image KeyboardAvoidingView Linking Modal Pressable ScrollView StatusBar TextInput useWindowDimensions'

for (const part of PARTS.split(' ')) Reflect.get(native, part)
