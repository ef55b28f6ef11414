import { File, Paths } from 'expo-file-system'
import { randomUUID } from './uuid'

/** Brings a file onto the device, and answers where it lies until the system needs the room. */
export async function download(url: string): Promise<string> {
  const place = Paths.join(Paths.cache, randomUUID())
  await File.downloadFileAsync(url, new File(place))
  return place
}
