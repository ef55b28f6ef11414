import { IconButton } from '../IconButton'
import type { TouchProps } from '../Touch'

type BackIconProps = Pick<TouchProps, 'role' | 'onPress'> & {
  /** There is no page to go back to, so the button opens another one, usually Home. */
  isOnlyPage: boolean
  color?: string
}

/** The button at the left end of a header. */
export const BackIcon = ({ isOnlyPage, ...props }: BackIconProps) => (
  <IconButton icon={isOnlyPage ? 'home' : 'back'} label={isOnlyPage ? '首页' : '返回'} {...props} />
)
