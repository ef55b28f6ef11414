/** A name that fits between the buttons of a header. */
export const shortTitle = (name = '') => (name.length > 8 ? `${name.slice(0, 8)}...` : name)
