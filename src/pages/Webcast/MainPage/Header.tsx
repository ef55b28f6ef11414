/*
 * Draws the banner above the list of webcasts: an SVG that is part of the code, centred on a
 * gradient. The height is worked out from the page's width while rendering; the drawing is given
 * 313 by 153, the same as its `viewBox`.
 */
import { StyleSheet } from 'react-native'
import { bannerHeight } from '@/components/Carousel'
import { GradientBackground } from '@/components/GradientBackground'
import { Drawing } from '@/components/Icon/Drawing'
import { usePageWidth } from '@/hooks/usePageWidth'

/** A drawing of a speaker on a screen, with two speech bubbles. */
const BANNER = `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 313 153" fill="#fff">
  <rect x="66" y="10" width="181" height="108" rx="10" opacity=".95"/>
  <path d="M126 136h61M156 118v18" stroke="#fff" stroke-width="6" stroke-linecap="round"/>
  <circle cx="134" cy="54" r="15" fill="#00CBCB"/>
  <path d="M106 104a28 28 0 0 1 56 0Z" fill="#00CBCB"/>
  <path d="m190 46 26 16-26 16Z" fill="#00CBCB" opacity=".5"/>
  <g opacity=".6"><rect x="10" y="34" width="42" height="26" rx="8"/><path d="m40 58 10 12-2-14Z"/>
  <rect x="261" y="62" width="42" height="26" rx="8"/><path d="m273 86-10 12 2-14Z"/></g>
</svg>`

export function Header() {
  const height = bannerHeight(usePageWidth())
  return (
    <GradientBackground style={[styles.banner, { height }]}>
      <Drawing svg={BANNER} width={313} height={153} />
    </GradientBackground>
  )
}

/**
 * The height isn't here, because a style sheet is created once, before the page's width is known.
 */
const styles = StyleSheet.create({ banner: { alignItems: 'center', justifyContent: 'center' } })
