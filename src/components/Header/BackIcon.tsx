import { IconButton } from '../IconButton'
import type { TouchProps } from '../Touch'

type BackIconProps = Pick<TouchProps, 'role' | 'onPress'> & {
  /** Nothing lies behind the page: it leads home. */
  isAlone: boolean
  color?: string
}

/** The way out of a page, at the left end of its header. */
export const BackIcon = ({ isAlone, ...props }: BackIconProps) => (
  <IconButton icon={isAlone ? 'home' : 'back'} label={isAlone ? '首页' : '返回'} {...props} />
)
