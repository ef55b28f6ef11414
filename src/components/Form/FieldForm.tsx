import type { ReactNode } from 'react'

/** Fields that a password manager fills in and keeps together. Phones see that by themselves. */
export const FieldForm = ({ children }: { children: ReactNode }) => children
