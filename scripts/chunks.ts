import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { basename, dirname, join } from 'node:path'

/*
 * The bundler puts all modules that several features share into one common file. Every visitor loads that
 * file at the start, and it grows with each feature. This script moves its modules to where they are
 * needed: small groups are copied into the files of the features, large groups become files that are loaded
 * with the features.
 *
 * The script depends on the format of the bundler's output, so an upgrade of the bundler may break it. The
 * app also works without it: remove the call in `web.ts` and raise the `LIMIT` there. Every visitor then
 * loads about twice as much before the first page.
 */

/** A group of modules with more characters than this becomes a file of its own. */
const LARGE = 20_000

/**
 * A page that is still loading after ten seconds offers to try again. Before that, its missing files are
 * marked as doubtful, so that the new attempt requests them under another address.
 */
const TIMEOUT = 9000

type Module = {
  id: number
  code: string
  /** The ids of the imported modules. The code refers to them by their index in this list. */
  imports: number[]
  /** The imports that are loaded only when they are needed. */
  lazy: number[]
  /** The addresses of the files with the lazy imports, by the id of the module. */
  paths: Record<number, string>
}

/** A file of the web build. `rest` is the code that runs after its modules have been defined. */
type File = { name: string; modules: Module[]; rest: string }

/** A `file` of common modules that are all needed by the same `importers`. */
type Group = { file: File; importers: File[] }

export function spreadCommonCode(webRoot: string) {
  const folder = join(webRoot, '_expo/static/js/web')
  const page = join(webRoot, 'index.html')
  const html = readFileSync(page, 'utf8')
  const address = dirname(/<script src="([^"]+)"/.exec(html)?.[1] ?? '')

  const files = readFiles(folder)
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
  refuseGaps(readFiles(folder), readFileSync(page, 'utf8'))
}

const readFiles = (folder: string) =>
  readdirSync(folder).map((name) => parse(name, readFileSync(join(folder, name), 'utf8')))

function parse(name: string, content: string): File {
  const modules: Module[] = []
  const rest = content.split(/\n(?=__d\()/).map((part) => {
    const [whole = '', code = '', id, list = ''] =
      /^(__d\([\s\S]*\}),(\d+),(\[[\d,]*\]|\{"0":[^;]*\})\);/.exec(part) ?? []
    if (!whole) return part
    const { paths = {}, ...places } = JSON.parse(list)
    const imports = Object.values(places) as number[]
    const lazy = [...code.matchAll(/\)\(d\[(\d+)\],d\.paths/g)].flatMap(
      ([, place]) => imports[Number(place)] ?? [],
    )
    modules.push({ id: Number(id), code, imports, lazy, paths })
    return part.slice(whole.length).trim()
  })
  return { name, modules, rest: rest.filter(Boolean).join('\n') }
}

/**
 * Returns the text of a file. If the file is only loaded on demand, its modules are wrapped in a function.
 * The code from `loader` calls that function once all files that the page needs have arrived.
 */
function textOf({ name, modules, rest }: File) {
  const lines = modules.map(({ id, code, imports, paths }) => {
    const list = Object.keys(paths).length ? { ...imports, paths } : imports
    return `${code},${id},${JSON.stringify(list)});`
  })
  return rest
    ? [...lines, rest].join('\n')
    : [`__file("${name}",(function(){`, ...lines, '}))'].join('\n')
}

/** Creates a separate file for each common module that a feature imports lazily. */
function separateParts(common: File, features: File[], address: string): File[] {
  const parts = new Map<number, File>()
  for (const module of features.flatMap(({ modules }) => modules)) {
    for (const id of module.lazy) {
      const part = common.modules.find((other) => other.id === id)
      if (!part) continue
      const file = parts.get(id) ?? { name: `part-${id}.js`, modules: [part], rest: '' }
      parts.set(id, file)
      module.paths[id] = `${address}/${file.name}`
    }
  }
  return [...parts.values()]
}

/** Copies small groups of common modules into the files that need them. Returns the large groups. */
function share(common: File, files: File[]): Group[] {
  const known = new Map(common.modules.map((module) => [module.id, module]))
  const importers = new Map(common.modules.map((module) => [module, new Set<File>()]))
  for (const file of files) {
    const follow = ({ imports, lazy }: Module) => {
      for (const id of imports) {
        const module = lazy.includes(id) ? undefined : known.get(id)
        if (!module || importers.get(module)?.has(file)) continue
        importers.get(module)?.add(file)
        follow(module)
      }
    }
    file.modules.forEach(follow)
  }

  const groups = new Map<string, Group>()
  for (const [module, files] of importers) {
    const key = [...files].map(({ name }) => name).join()
    const file = { name: `shared-${groups.size}.js`, modules: [], rest: '' }
    const group = groups.get(key) ?? { file, importers: [...files] }
    group.file.modules.push(module)
    groups.set(key, group)
  }
  return [...groups.values()].filter(({ file, importers }) => {
    const isLarge = textOf(file).length > LARGE
    if (!isLarge) for (const importer of importers) importer.modules.push(...file.modules)
    return isLarge
  })
}

/**
 * Returns the code that loads a file together with the groups that it needs. Instead of the file, a Wi-Fi
 * network may return its login page, or only half of the file, and the browser may cache that. So after a
 * failure or a timeout, the next attempt requests the file under another address.
 */
function loader(groups: Group[], address: string) {
  const companions: Record<string, string[]> = {}
  for (const { file, importers } of groups) {
    for (const { name } of importers) companions[name] = [...(companions[name] ?? []), file.name]
  }
  return `
{
let load
const companions=${JSON.stringify(companions)}
const files={},doubtful={}
globalThis.__file=(name,run)=>{files[name]=files[name]||run}
async function need(name){
  if(files[name])return
  const doubt=()=>{doubtful[name]=true}
  const timer=setTimeout(doubt,${TIMEOUT})
  try{
    await load("${address}/"+name+(doubtful[name]?"?"+Date.now():""))
  }finally{clearTimeout(timer)}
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

/** Names each file by a hash of its content and of all files that it refers to. So browsers can cache it. */
function renamer(files: File[]) {
  const texts = new Map(files.map((file) => [file.name, textOf(file)]))
  const names = [...texts.keys()]
  const newNames = names.map((name) => {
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
    names.reduce((done, name, place) => done.replaceAll(name, newNames[place] ?? name), text)
}

/**
 * Throws if an import would fail in the browser. A file can use the modules in the scripts of the `html` page,
 * in itself and in its companions.
 */
function refuseGaps(files: File[], html: string) {
  const start = files.filter(({ name }) => html.includes(name))
  const code = start.map(({ rest }) => rest).join('\n')
  const companions: Record<string, string[]> = JSON.parse(
    /^const companions=(.*)$/m.exec(code)?.[1] ?? '',
  )
  const groups = Object.values(companions).flat()

  const usable = new Map<string, Map<number, Module>>()
  for (const file of files) {
    // A group is only loaded as a companion.
    if (groups.includes(file.name)) continue
    const others = files.filter(({ name }) => companions[file.name]?.includes(name))
    const modules = [...start, file, ...others].flatMap((one) => one.modules)
    usable.set(file.name, new Map(modules.map((module) => [module.id, module])))
  }

  for (const [name, modules] of usable) {
    for (const { imports, paths } of modules.values()) {
      for (const id of imports) {
        if (usable.get(basename(paths[id] ?? name))?.has(id)) continue
        throw new Error(`The web build is incomplete: ${name} can't load module ${id}.`)
      }
    }
  }
}
