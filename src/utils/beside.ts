/** Keeps something beside each object: made when it is first asked for, and gone with the object. */
export function beside<Owner extends object, Kept>(make: (owner: Owner) => Kept) {
  const known = new WeakMap<Owner, Kept>()
  return (owner: Owner): Kept => {
    const kept = known.get(owner) ?? make(owner)
    known.set(owner, kept)
    return kept
  }
}
