/*
 * Reads multipart uploads and keeps their files in memory under random names, by which the router
 * serves them again.
 */
import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import { type Request, Router } from 'express'

type Parts = Iterable<[name: string, value: string | File]>

export async function readUpload({ body, headers }: Request) {
  // A web `Response` does the parsing. It needs the request's content type, which names the
  // boundary between the parts.
  const upload = new Response(body, { headers: { 'content-type': headers['content-type'] ?? '' } })
  // React Native's types don't allow reading a `FormData`.
  const parts = [...((await upload.formData()) as unknown as Parts)]
  return {
    fields: Object.fromEntries(parts.filter(([, value]) => typeof value === 'string')),
    files: parts.flatMap(([, value]) => (typeof value === 'string' ? [] : [value])),
  }
}

const storedFiles = new Map<string, Buffer>()

/** Returns the address of the stored file. */
export async function storeFile(file: File): Promise<string> {
  // The extension is kept because the route derives the content type from it: `Scan.PNG` ends in
  // `.png` and goes out as a PNG image.
  const name = randomUUID() + extname(file.name).toLowerCase()
  storedFiles.set(name, Buffer.from(await file.arrayBuffer()))
  return `{site}/uploads/${name}`
}

export const uploads = Router().get('/:name', ({ params }, response) => {
  const content = storedFiles.get(params.name)
  if (content) response.type(extname(params.name)).send(content)
  else response.sendStatus(404)
})
