/*
 * Completes the markup of an icon to a whole SVG and draws it.
 */
import { theme } from '../theme'
import { Drawing } from './Drawing'
import { type IconName, icons } from './icons'

export type IconProps = { name: IconName; size?: number; color?: string }

export function Icon({ name, size = 24, color = theme.black }: IconProps) {
  // `color` on the root is the value of `currentColor`, so it colours the lines and the filled
  // shapes alike.
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" color="${color}" ` +
    `stroke="currentColor" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round">${icons[name]}</svg>`
  return <Drawing svg={svg} width={size} height={size} />
}
