import type { ReactNode } from 'react'

/** A browser looks for the name that belongs to a password in the same form. */
export const FieldForm = ({ children }: { children: ReactNode }) => (
  <form style={{ display: 'contents' }} onSubmit={(event) => event.preventDefault()}>
    {children}
  </form>
)
