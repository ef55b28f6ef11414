/*
 * Offers the ways to pick a file on a phone and brings their results into one form, `PickedFile`.
 * Camera and album share the same options and pass through `firstOf`, while documents have their
 * own picker and aren't compressed. Each `pick` gives undefined if the user chooses nothing.
 * `filePart` then turns a picked file into a part of a form.
 */
import { getDocumentAsync } from 'expo-document-picker'
import { File } from 'expo-file-system'
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker'
import { askForCamera } from './cameraPermission'
import type { FileSource, PickedFile, WantedFiles } from './pickedFile'

/** Photos are far larger than needed to read what they show, and the network on a ward is slow. */
const COMPRESSED: ImagePickerOptions = { quality: 0.4 }

export function fileSources({ videos, documents }: WantedFiles): FileSource[] {
  const options: ImagePickerOptions = {
    ...COMPRESSED,
    mediaTypes: videos ? ['images', 'videos'] : 'images',
  }
  const sources: FileSource[] = [
    { label: '拍照', pick: (explain) => takePhoto(options, explain) },
    { label: '选择相册', pick: async () => firstOf(await launchImageLibraryAsync(options)) },
  ]
  return documents ? [...sources, { label: '选择文件', pick: pickDocument }] : sources
}

async function takePhoto(options: ImagePickerOptions, explain: (isAsking: boolean) => void) {
  // A refused permission ends like a cancelled photo, with undefined and no error.
  return (await askForCamera(explain)) ? firstOf(await launchCameraAsync(options)) : undefined
}

function firstOf({ assets }: ImagePickerResult): PickedFile | undefined {
  // After a cancelled pick `assets` is null, so `asset` and the result are undefined.
  const [asset] = assets ?? []
  return (
    asset && {
      uri: asset.uri,
      type: asset.mimeType ?? '',
      name: asset.fileName ?? undefined,
      size: asset.fileSize,
    }
  )
}

async function pickDocument(): Promise<PickedFile | undefined> {
  const [asset] = (await getDocumentAsync()).assets ?? []
  return asset && { uri: asset.uri, type: asset.mimeType ?? '', name: asset.name, size: asset.size }
}

/** Returns the file in the form in which a `FormData` takes it on phones. */
export const filePart = async ({ uri, type }: PickedFile, name: string): Promise<Blob> => {
  // The content is read only when `bytes` is called, so the file must still exist then.
  const part = { name, type, bytes: async () => new Uint8Array(await new File(uri).arrayBuffer()) }
  return part as unknown as Blob
}
