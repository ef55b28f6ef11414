import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Router } from 'express'

/** The live stream repeats the segments of this recording. */
const recording = readFileSync(join(__dirname, 'files/videos/lesson.m3u8'), 'utf8')
const [head = '', ...segments] = recording.split(/(?=#EXTINF)/)
const map = /#EXT-X-MAP.*/.exec(head)?.[0]
const SECONDS = 8
/** How many segments the playlist contains. */
const WINDOW = 4

/** A stream ends without new segments, with a playlist that is marked as complete, or without a playlist. */
type StreamEnd = 'stalled' | 'closed' | 'gone'

let end: { way: StreamEnd; time: number } | undefined

/** Ends every live stream. Without a `way`, the streams continue. */
export function endStream(way?: StreamEnd) {
  end = way && { way, time: Date.now() }
}

/** A live stream that never ends by itself. */
export const stream = Router().get('/live.m3u8', (_, response) => {
  if (end?.way === 'gone') return void response.sendStatus(404)
  const first = Math.floor((end?.time ?? Date.now()) / 1000 / SECONDS)
  const list = Array.from({ length: WINDOW }, (_, i) => {
    const segment = (first + i) % (segments.length - 1)
    return `${segment ? '' : `#EXT-X-DISCONTINUITY\n${map}\n`}${segments[segment]}`
  })
  response
    .type('application/vnd.apple.mpegurl')
    .set('cache-control', 'no-store')
    .send(
      `#EXTM3U\n#EXT-X-VERSION:7\n#EXT-X-TARGETDURATION:${SECONDS}\n` +
        `#EXT-X-MEDIA-SEQUENCE:${first}\n` +
        `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.ceil(first / (segments.length - 1))}\n${map}\n` +
        list.join('').replaceAll('lesson.mp4', '/videos/lesson.mp4') +
        (end?.way === 'closed' ? '#EXT-X-ENDLIST\n' : ''),
    )
})
