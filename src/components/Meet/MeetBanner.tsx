/*
 * Fills the top of a page with a carousel of photos, or with a drawing on a gradient if the list
 * is empty or missing. Both take their height from `bannerHeight`, so the banner is equally high
 * either way. The drawing is an SVG text that is put together once, when the module loads.
 */
import { StyleSheet } from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { bannerHeight, Carousel } from '../Carousel'
import { GradientBackground } from '../GradientBackground'
import { Drawing } from '../Icon/Drawing'
import { Photo } from '../Photo'

/** Shows the pictures in `list`, or a drawing if there are none. */
export function MeetBanner({ list = [] }: { list?: string[] }) {
  const width = usePageWidth()
  const height = bannerHeight(width)

  if (!list.length) {
    return (
      <GradientBackground style={[styles.drawn, { height }]}>
        <Drawing svg={AUDITORIUM} width={329} height={146} />
      </GradientBackground>
    )
  }
  return (
    <Carousel
      items={list}
      keyOf={(src) => src}
      renderItem={(src) => <Photo src={src} style={{ width, height }} />}
      width={width}
      height={height}
    />
  )
}

/**
 * Draws one seat for each x: 22 wide, with a round top that rises 11 above `y` and a base 20 below
 * it. `seats(116, [48])` covers x from 48 to 70 and y from 105 to 136.
 */
const seats = (y: number, xs: number[]) =>
  xs.map((x) => `<path d="M${x} ${y}a11 11 0 0 1 22 0v20h-22Z"/>`).join('')

/** A speaker beside her charts, in front of an audience. */
const AUDITORIUM = `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 329 146" fill="#fff">
  <rect x="84" y="6" width="161" height="84" rx="8" opacity=".95"/>
  <g fill="none" stroke="#00CBCB" stroke-width="4" stroke-linecap="round" stroke-linejoin="round">
    <path d="M104 72V52m18 20V38m18 34V46m18 26V28"/>
    <path d="M184 32h40m-40 16h40m-40 16h24" opacity=".45"/>
  </g>
  <circle cx="272" cy="50" r="9"/><path d="M256 90V76a16 14 0 0 1 32 0v14Z"/>
  <g opacity=".55">${seats(116, [48, 90, 132, 174, 216, 258])}</g>
  <g opacity=".85">${seats(130, [27, 69, 111, 153, 195, 237, 279])}</g>
</svg>`

const styles = StyleSheet.create({ drawn: { alignItems: 'center', justifyContent: 'center' } })
