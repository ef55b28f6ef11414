import { useSyncExternalStore } from 'react'

/**
 * Holds a value for many components. Those that use it draw again when it changes, or only when what
 * they select from it does.
 */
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
  return {
    get,
    set,
    useValue: <Part = Value>(select = (whole: Value) => whole as unknown as Part) =>
      useSyncExternalStore(
        subscribe,
        () => select(value),
        () => select(value),
      ),
  }
}
