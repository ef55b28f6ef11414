import { useSyncExternalStore } from 'react'

/** Holds a value for many components, which read it with `useShared`. */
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
  return { get, set, subscribe }
}

type Shared<Value> = ReturnType<typeof createShared<Value>>

/**
 * Reads a shared value, or the part of it that `select` returns. The component re-renders when that
 * changes.
 *
 * This isn't a method of the shared value, because React's compiler skips components that call a hook as
 * a method.
 */
export function useShared<Value, Part = Value>(
  { get, subscribe }: Shared<Value>,
  select?: (whole: Value) => Part,
): Part {
  const read = () => (select ? select(get()) : (get() as unknown as Part))
  return useSyncExternalStore(subscribe, read, read)
}
