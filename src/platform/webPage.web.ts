function readQuery(query: string): Record<string, string> {
  const pairs = query.replace(/^\?+/, '').split(/&+/)
  const fields = pairs.map((pair) => pair.split('='))
  return Object.fromEntries(
    fields.filter(([name]) => name).map(([name, value = '']) => [name, value]),
  )
}

export const urlQuery = readQuery(window.location.search)

export const openPage = (address: string) => window.location.assign(address)

export function openToReturn(address: string) {
  // An iPhone shows the page as the user has left it, without running its scripts again.
  window.addEventListener('pageshow', ({ persisted }) => persisted && window.location.reload())
  openPage(address)
}

export const replacePage = (address: string) => window.location.replace(address)

export const pageAddress = () => window.location.href

export async function isOutdated(): Promise<boolean> {
  // The main script of this build. The scripts in the head contain single screens.
  const script = document.querySelector('body > script[src]')
  const reply = await fetch(pageAddress(), { cache: 'reload' }).catch(() => undefined)
  const html = reply?.ok ? await reply.text() : ''
  // A Wi-Fi network that requires a login may return its own page instead.
  return html.includes('id="root"') && !html.includes(`"${script?.getAttribute('src')}"`)
}
