import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

/*
 * The bundler puts whatever two features share into one file that every visitor loads at the start,
 * and that file grows with each feature. Here its modules move to where they are needed: small ones
 * are copied into the files of the features, larger groups become files that are loaded with them.
 *
 * This takes the bundler's output apart, so an upgrade of the bundler may break it. The app works
 * without it, too: drop the call in `web.ts` and raise the `LIMIT` there. Every visitor then loads
 * about twice as much before the first page.
 */

const LARGE = 20_000

/** Shorter than that of a page, whose retry then asks anew. */
const PATIENCE = 9000

type Module = {
  id: number
  code: string
  /** The modules that the code names by their place in this list. */
  imports: number[]
  /** Those of them that are loaded when they are needed, and the files of such modules. */
  later: number[]
  paths: Record<number, string>
}

/** A file of the web build; `rest` runs once its modules are known. */
type File = { name: string; modules: Module[]; rest: string }

/** Modules that the same files need. */
type Group = { file: File; users: File[] }

export function spreadCommonCode(webRoot: string) {
  const folder = join(webRoot, '_expo/static/js/web')
  const page = join(webRoot, 'index.html')
  const html = readFileSync(page, 'utf8')
  const address = dirname(/<script src="([^"]+)"/.exec(html)?.[1] ?? '')

  const files = readdirSync(folder).map((name) =>
    parse(name, readFileSync(join(folder, name), 'utf8')),
  )
  const common = files.find(({ name }) => name.startsWith('__common'))
  const runtime = files.find(({ name }) => name.startsWith('__expo-metro-runtime'))
  if (!common || !runtime) return
  if (common.rest)
    throw new Error('scripts/chunks.ts no longer understands what the bundler writes.')

  const features = files.filter((file) => file !== common && file !== runtime)
  const parts = separateParts(common, features, address)
  const groups = share(common, [...features, ...parts])
  runtime.rest += loader(groups, address)

  const kept = [runtime, ...features, ...parts, ...groups.map(({ file }) => file)]
  const rename = renamer(kept)
  for (const { name } of files) rmSync(join(folder, name))
  for (const file of kept) writeFileSync(join(folder, rename(file.name)), rename(textOf(file)))
  writeFileSync(page, rename(html.replace(/<script[^>]*__common[^>]*><\/script>/, '')))
}

function parse(name: string, content: string): File {
  const modules: Module[] = []
  const rest = content.split(/\n(?=__d\()/).map((part) => {
    const [whole = '', code = '', id, list = ''] =
      /^(__d\([\s\S]*\}),(\d+),(\[[\d,]*\]|\{"0":[^;]*\})\);/.exec(part) ?? []
    if (!whole) return part
    const { paths = {}, ...places } = JSON.parse(list)
    const imports = Object.values(places) as number[]
    const later = [...code.matchAll(/\)\(d\[(\d+)\],d\.paths/g)].flatMap(
      ([, place]) => imports[Number(place)] ?? [],
    )
    modules.push({ id: Number(id), code, imports, later, paths })
    return part.slice(whole.length).trim()
  })
  return { name, modules, rest: rest.filter(Boolean).join('\n') }
}

/** What is loaded later comes as a function: it counts once it is whole, and all beside it are there. */
function textOf({ name, modules, rest }: File) {
  const lines = modules.map(({ id, code, imports, paths }) => {
    const list = Object.keys(paths).length ? { ...imports, paths } : imports
    return `${code},${id},${JSON.stringify(list)});`
  })
  return rest
    ? [...lines, rest].join('\n')
    : [`__file("${name}",(function(){`, ...lines, '}))'].join('\n')
}

/** A common module that is loaded only when somebody needs it gets a file of its own. */
function separateParts(common: File, features: File[], address: string): File[] {
  const parts = new Map<number, File>()
  for (const module of features.flatMap(({ modules }) => modules)) {
    for (const id of module.later) {
      const part = common.modules.find((other) => other.id === id)
      if (!part) continue
      const file = parts.get(id) ?? { name: `part-${id}.js`, modules: [part], rest: '' }
      parts.set(id, file)
      module.paths[id] = `${address}/${file.name}`
    }
  }
  return [...parts.values()]
}

/** Gives the common modules to the files that need them, and returns the groups that stay files. */
function share(common: File, files: File[]): Group[] {
  const known = new Map(common.modules.map((module) => [module.id, module]))
  const users = new Map(common.modules.map((module) => [module, new Set<File>()]))
  for (const file of files) {
    const follow = ({ imports, later }: Module) => {
      for (const id of imports) {
        const module = later.includes(id) ? undefined : known.get(id)
        if (!module || users.get(module)?.has(file)) continue
        users.get(module)?.add(file)
        follow(module)
      }
    }
    file.modules.forEach(follow)
  }

  const groups = new Map<string, Group>()
  for (const [module, files] of users) {
    const key = [...files].map(({ name }) => name).join()
    const file = { name: `shared-${groups.size}.js`, modules: [], rest: '' }
    const group = groups.get(key) ?? { file, users: [...files] }
    group.file.modules.push(module)
    groups.set(key, group)
  }
  return [...groups.values()].filter(({ file, users }) => {
    const isLarge = textOf(file).length > LARGE
    if (!isLarge) for (const user of users) user.modules.push(...file.modules)
    return isLarge
  })
}

/**
 * Loads the groups that a file needs beside the file itself. A Wi-Fi's login page may come in the place
 * of a file, or half of it, and the browser may keep that: it is asked for under another address then,
 * and also when it takes too long.
 */
function loader(groups: Group[], address: string) {
  const companions: Record<string, string[]> = {}
  for (const { file, users } of groups) {
    for (const { name } of users) companions[name] = [...(companions[name] ?? []), file.name]
  }
  return `
{
let load
const companions=${JSON.stringify(companions)},files={},doubtful={}
globalThis.__file=(name,run)=>{files[name]=files[name]||run}
async function need(name){
  if(files[name])return
  const doubt=()=>{doubtful[name]=true}
  const patience=setTimeout(doubt,${PATIENCE})
  try{
    await load("${address}/"+name+(doubtful[name]?"?"+Date.now():""))
  }finally{clearTimeout(patience)}
  if(files[name])return
  doubt()
  throw new Error(name+" can't be read.")
}
async function open(path){
  const name=path.split("/").pop(),names=[name,...companions[name]||[]]
  await Promise.all(names.map(need))
  for(const one of names){files[one]();files[one]=()=>{}}
}
Object.defineProperty(globalThis,"__loadBundleAsync",{configurable:true,
set(value){load=value},
get:()=>load&&open})
}`
}

/** Names each file by its content and that of all files it leads to, so that browsers may keep it. */
function renamer(files: File[]) {
  const texts = new Map(files.map((file) => [file.name, textOf(file)]))
  const names = [...texts.keys()]
  const fresh = names.map((name) => {
    const reached = new Set([name])
    for (const one of reached) {
      for (const other of names) if (texts.get(one)?.includes(other)) reached.add(other)
    }
    const hash = createHash('md5')
    for (const one of [...reached].sort()) hash.update(texts.get(one) ?? '')
    // Short, because every visitor loads the names of all files.
    return name.replace(/(-[0-9a-f]{32}|-\d+)?\.js$/, `-${hash.digest('hex').slice(0, 8)}.js`)
  })
  return (text: string) =>
    names.reduce((done, name, place) => done.replaceAll(name, fresh[place] ?? name), text)
}
