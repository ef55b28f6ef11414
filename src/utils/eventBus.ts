/** What the login prompt is told: the server's message and the wishes of the request that lapsed. */
export type LoginPrompt = { msg?: string; needLogin?: boolean }

/** The events of the whole application, each with what it carries. */
type Events = {
  '@app-login-overdue': LoginPrompt
  '@app-no-userinfo': string | undefined
  '@app-login-success': undefined
  '@app-logout': undefined
  /** Somebody else has signed in where the user before had left off. */
  '@app-next-user': undefined
  /** Something has happened that the page on view was loaded too early to know of. */
  '@outdated': undefined
  '@questionnaire-sent': undefined
  /** The platform has answered to a lesson that she has finished. */
  '@study-recorded': undefined
  '@realtime-audio-runtime-change': undefined
}

type Listener<Name extends keyof Events> = (payload: Events[Name]) => void

const listeners: { [Name in keyof Events]?: Set<Listener<Name>> } = {}

function listenersOf<Name extends keyof Events>(name: Name): Set<Listener<Name>> {
  const known = listeners[name] as Set<Listener<Name>> | undefined
  if (known) return known
  const created = new Set<Listener<Name>>()
  Object.assign(listeners, { [name]: created })
  return created
}

export const eventBus = {
  /** Listens until the returned function is called. */
  on<Name extends keyof Events>(name: Name, listener: Listener<Name>): () => void {
    listenersOf(name).add(listener)
    return () => void listenersOf(name).delete(listener)
  },

  emit<Name extends keyof Events>(
    name: Name,
    ...[payload]: Events[Name] extends undefined ? [] : [Events[Name]]
  ): void {
    for (const listener of [...listenersOf(name)]) listener(payload as Events[Name])
  },
}
