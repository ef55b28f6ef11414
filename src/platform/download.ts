import { File, Paths } from 'expo-file-system'
import { randomUUID } from './uuid'

/** Returns the path of the downloaded file. The system may delete the file when it needs space. */
export async function download(url: string): Promise<string> {
  const path = Paths.join(Paths.cache, randomUUID())
  await File.downloadFileAsync(url, new File(path))
  return path
}
