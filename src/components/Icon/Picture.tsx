/*
 * Builds a fixed set of SVG pictures as strings when the module loads, and draws the one that is
 * asked for by name. The colours are part of the strings, so callers choose only the name and the
 * size.
 */
import { Drawing } from './Drawing'

/** All pictures share this background. `sign` is the shape in the middle. */
const scene = (tint: string, sign: string) => `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" fill="none">
  <ellipse cx="60" cy="104" rx="34" ry="5" fill="${tint}" opacity=".14"/>
  <circle cx="60" cy="56" r="42" fill="${tint}" opacity=".12"/>
  <circle cx="17" cy="36" r="3" fill="${tint}" opacity=".35"/>
  <circle cx="104" cy="76" r="4" fill="${tint}" opacity=".25"/>
  <circle cx="98" cy="24" r="2" fill="${tint}" opacity=".5"/>
  ${sign}
</svg>`

/**
 * `mark` is path data on the canvas of 120 by 120, drawn as a white line over the disc. In
 * `warning`, `v.1` is a line so short that its round ends make it a dot.
 */
const badge = (color: string, mark: string) =>
  scene(
    color,
    `<circle cx="60" cy="56" r="28" fill="${color}"/>
     <path d="${mark}" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

const pictures = {
  success: badge('#00CBCB', 'm47 57 9 9 17-19'),
  warning: badge('#FF8E4F', 'M60 42v16M60 69v.1'),
  update: badge('#41A0FF', 'M60 70V43m-11 10 11-11 11 11'),
  failure: badge('#F87C92', 'm50 46 20 20M70 46 50 66'),
  empty: scene(
    '#00CBCB',
    `<path d="M38 30h30l14 14v42a4 4 0 0 1-4 4H38a4 4 0 0 1-4-4V34a4 4 0 0 1 4-4Z" fill="#fff" stroke="#B9E9EA" stroke-width="2"/>
     <path d="M68 30v10a4 4 0 0 0 4 4h10" fill="#E3F7F7" stroke="#B9E9EA" stroke-width="2"/>
     <path d="M44 54h28M44 64h28M44 74h16" stroke="#B9E9EA" stroke-width="4" stroke-linecap="round"/>
     <circle cx="80" cy="80" r="11" fill="#fff" stroke="#00CBCB" stroke-width="4"/>
     <path d="m88 88 8 8" stroke="#00CBCB" stroke-width="5" stroke-linecap="round"/>`,
  ),
}

export type PictureName = keyof typeof pictures

/**
 * The picture is square, like its view box: with a `size` of 60, everything is drawn half as
 * large.
 */
export const Picture = ({ name, size = 120 }: { name: PictureName; size?: number }) => (
  <Drawing svg={pictures[name]} width={size} height={size} />
)
