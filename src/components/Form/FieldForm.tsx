import type { ReactNode } from 'react'

/** Groups the fields that a password manager fills in and saves together. Only browsers need this group. */
export const FieldForm = ({ children }: { children: ReactNode }) => children
