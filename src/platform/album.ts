import { Album, Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library'
import { Platform } from 'react-native'
import { askForPermission } from './permission'

const addOnly = {
  get: () => getPermissionsAsync(true),
  request: () => requestPermissionsAsync(true),
}

/** Returns false if the user refuses. `explain` is described at `askForPermission` in permission.ts. */
export const askForAlbum = (explain: (isAsking: boolean) => void) =>
  askForPermission(addOnly, explain)

/** Adds a picture to the user's photos. It must be a file on the device. */
export async function saveToAlbum(picture: string): Promise<void> {
  // On an iPhone, creating an album would need access to all of the user's photos.
  if (Platform.OS === 'android') await Album.create('pelura', [picture])
  else await Asset.create(picture)
}
