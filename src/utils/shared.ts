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
 * The value, or what `select` takes of it. A component draws again when that changes. As a method of
 * the value, this would keep React's compiler from sparing components that have nothing new to draw.
 */
export function useShared<Value, Part = Value>(
  { get, subscribe }: Shared<Value>,
  select = (whole: Value) => whole as unknown as Part,
): Part {
  const read = () => select(get())
  return useSyncExternalStore(subscribe, read, read)
}
