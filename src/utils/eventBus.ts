/** Options of the login prompt. `needLogin`: a user who closes the prompt also leaves the page. */
export type LoginPrompt = { msg?: string; needLogin?: boolean }

type Events = {
  '@app-login-overdue': LoginPrompt
  /** The user's profile is incomplete. Contains the server's message. */
  '@app-no-userinfo': string | undefined
  '@app-logout': undefined
  /** Another user has signed in while pages of the previous user are still open. */
  '@app-next-user': undefined
  /** Something on the server has changed, and the page that is shown may have loaded before that. */
  '@outdated': undefined
  '@questionnaire-sent': undefined
  /** The server has responded to a lesson that the user has finished. */
  '@study-recorded': undefined
  /** The recording of a visit, or its connection, has started or stopped. */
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
