import { useSyncExternalStore } from 'react'

/** Holds a value for the whole application. Components that use it draw again when it changes. */
export function createShared<Value>(value: Value) {
  const listeners = new Set<() => void>()
  const get = () => value

  function set(next: Value) {
    value = next
    for (const listener of listeners) listener()
  }
  function subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }
  return { get, set, useValue: () => useSyncExternalStore(subscribe, get, get) }
}
