function readQuery(query: string): Record<string, string> {
  const pairs = query.replace(/^\?+/, '').split(/&+/)
  const fields = pairs.map((pair) => pair.split('='))
  return Object.fromEntries(
    fields.filter(([name]) => name).map(([name, value = '']) => [name, value]),
  )
}

export const urlQuery = readQuery(window.location.search)

export function goBack() {
  window.history.back()
  return true
}

export const openPage = (address: string) => window.location.assign(address)

export function openToReturn(address: string) {
  // An iPhone shows the page again as she has left it, without starting it.
  window.addEventListener('pageshow', ({ persisted }) => persisted && window.location.reload())
  openPage(address)
}

export const replacePage = (address: string) => window.location.replace(address)

export const pageAddress = () => window.location.href

export async function isOutdated(): Promise<boolean> {
  // Those in the head belong to pages that are being loaded.
  const script = document.querySelector('body > script[src]')
  const reply = await fetch(pageAddress(), { cache: 'reload' }).catch(() => undefined)
  const html = reply?.ok ? await reply.text() : ''
  // A Wi-Fi that wants a login first answers with a page of its own.
  return html.includes('id="root"') && !html.includes(`"${script?.getAttribute('src')}"`)
}
