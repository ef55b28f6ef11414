/*
 * An icon button with defaults for closing; the props come last, so a caller's `color` wins.
 */
import { IconButton } from './IconButton'
import { theme } from './theme'

type CloseButtonProps = Pick<Parameters<typeof IconButton>[0], 'onPress' | 'style' | 'color'>

export const CloseButton = (props: CloseButtonProps) => (
  <IconButton icon="close" label="关闭" size={20} color={theme.slate} {...props} />
)
