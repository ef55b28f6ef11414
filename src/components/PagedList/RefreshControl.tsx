/*
 * Draws the system's refresh spinner in the primary color: `colors` works on Android, `tintColor`
 * on iOS.
 */
import { RefreshControl as SystemControl } from 'react-native'
import { theme } from '../theme'
import type { RefreshControlProps } from './types'

export const RefreshControl = (props: RefreshControlProps) => (
  <SystemControl colors={[theme.primaryColor]} tintColor={theme.primaryColor} {...props} />
)
