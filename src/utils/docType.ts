const OFFICE = { Excel: 'xls xlsx', Word: 'doc docx', PPT: 'ppt pptx', PDF: 'pdf' }

/** Creates a function that returns the kind of a file, or its extension if the kind is unknown. */
const createKindFinder = (table: Record<string, string>) => {
  const kinds = Object.entries(table).flatMap(([kind, extensions]) =>
    extensions.split(' ').map((extension) => [extension, kind] as const),
  )
  const kindOf = new Map(kinds)
  return (fileName?: string): string | false => {
    const extension = fileName?.split('.').pop()?.toLowerCase()
    return !!extension && (kindOf.get(extension) ?? extension)
  }
}

/** Knows the kinds of files that the app can show. */
export const getDocType = createKindFinder({ ...OFFICE, Image: 'jpg jpeg png gif' })

/** For files that users upload. Also knows audio files, videos and more picture formats. */
export const getFileType = createKindFinder({
  ...OFFICE,
  AUDIO: 'opus flac webm weba wav ogg m4a mp3 oga mid amr aiff wma au aac',
  VIDEO: 'mp4 avi wmv mpg mpeg mov rm ram swf flv',
  IMAGE: 'xbm tif pjp svgz jpg jpeg ico tiff gif svg jfif webp png bmp pjpeg avif heic heif livp',
})
