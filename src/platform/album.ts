import { Album, Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library'
import { Platform } from 'react-native'
import { askFor } from './permission'

const writing = {
  get: () => getPermissionsAsync(true),
  request: () => requestPermissionsAsync(true),
}

/** See `askFor`. */
export const askForAlbum = (explain: (isAsking: boolean) => void) => askFor(writing, explain)

/** Puts a picture that lies on the device among the user's photos. */
export async function saveToAlbum(picture: string): Promise<void> {
  // An iPhone would let the app see all photos before it gives this one an album.
  if (Platform.OS === 'android') await Album.create('pelura', [picture])
  else await Asset.create(picture)
}
