import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import { type Request, Router } from 'express'

type Parts = Iterable<[name: string, value: string | File]>

/** Takes a multipart body apart. */
export async function readUpload({ body, headers }: Request) {
  const upload = new Response(body, { headers: { 'content-type': headers['content-type'] ?? '' } })
  // React Native's types know a form only as something to be sent.
  const parts = [...((await upload.formData()) as unknown as Parts)]
  return {
    fields: Object.fromEntries(parts.filter(([, value]) => typeof value === 'string')),
    files: parts.flatMap(([, value]) => (typeof value === 'string' ? [] : [value])),
  }
}

const kept = new Map<string, Buffer>()

/** Keeps an uploaded file and returns its address. */
export async function keepFile(file: File): Promise<string> {
  const name = randomUUID() + extname(file.name).toLowerCase()
  kept.set(name, Buffer.from(await file.arrayBuffer()))
  return `{site}/uploads/${name}`
}

export const uploads = Router().get('/:name', ({ params }, response) => {
  const content = kept.get(params.name)
  if (content) response.type(extname(params.name)).send(content)
  else response.sendStatus(404)
})
