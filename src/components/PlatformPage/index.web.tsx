/*
 * Renders just the children; the path, params and style have no effect.
 */
import type { PlatformPageProps } from './types'

export const PlatformPage = ({ children }: PlatformPageProps) => children
