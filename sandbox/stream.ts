import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Router } from 'express'

/** A recording, whose pieces come again and again. */
const recording = readFileSync(join(__dirname, 'files/videos/lesson.m3u8'), 'utf8')
const [head = '', ...pieces] = recording.split(/(?=#EXTINF)/)
const map = /#EXT-X-MAP.*/.exec(head)?.[0]
const SECONDS = 8
/** As many pieces as a player finds at a time. */
const WINDOW = 4

/** How streams end: no new pieces come, the list says that it is complete, or it is taken away. */
type StreamEnd = 'stalled' | 'closed' | 'gone'

let end: { way: StreamEnd; time: number } | undefined

/** Ends every live stream, or lets them go on. */
export function endStream(way?: StreamEnd) {
  end = way && { way, time: Date.now() }
}

/** A live stream without an end of its own. */
export const stream = Router().get('/live.m3u8', (_, response) => {
  if (end?.way === 'gone') return void response.sendStatus(404)
  const first = Math.floor((end?.time ?? Date.now()) / 1000 / SECONDS)
  const list = Array.from({ length: WINDOW }, (_, i) => {
    const piece = (first + i) % (pieces.length - 1)
    return `${piece ? '' : `#EXT-X-DISCONTINUITY\n${map}\n`}${pieces[piece]}`
  })
  response
    .type('application/vnd.apple.mpegurl')
    .set('cache-control', 'no-store')
    .send(
      `#EXTM3U\n#EXT-X-VERSION:7\n#EXT-X-TARGETDURATION:${SECONDS}\n` +
        `#EXT-X-MEDIA-SEQUENCE:${first}\n` +
        `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.ceil(first / (pieces.length - 1))}\n${map}\n` +
        list.join('').replaceAll('lesson.mp4', '/videos/lesson.mp4') +
        (end?.way === 'closed' ? '#EXT-X-ENDLIST\n' : ''),
    )
})
