import type { ReactNode } from 'react'

/** Browsers look for the user name of a password inside the same `<form>`. */
export const FieldForm = ({ children }: { children: ReactNode }) => (
  <form style={{ display: 'contents' }} onSubmit={(event) => event.preventDefault()}>
    {children}
  </form>
)
