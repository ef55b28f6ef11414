/** Creates one value for each object, when it is first needed. It is released together with the object. */
export function perObject<Owner extends object, Kept>(make: (owner: Owner) => Kept) {
  const known = new WeakMap<Owner, Kept>()
  return (owner: Owner): Kept => {
    const kept = known.get(owner) ?? make(owner)
    known.set(owner, kept)
    return kept
  }
}
