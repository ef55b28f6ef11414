/*
 * Draws the signature as one SVG path over its parent and hands the parent a `toPicture` method
 * that turns the drawing into a PNG data URL.
 */
import { useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { theme } from '../theme'
import type { InkProps } from './types'

export function Ink({ path, ref }: InkProps) {
  const svg = useRef<Svg>(null)
  useImperativeHandle(ref, () => ({
    toPicture: () =>
      new Promise((resolve) => {
        // `toDataURL` passes bare base64 to its callback, so the prefix is added to make it a
        // usable image address.
        svg.current?.toDataURL((base64) => resolve(`data:image/png;base64,${base64}`))
      }),
  }))
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Svg ref={svg} width="100%" height="100%">
        <Path
          d={path}
          fill="none"
          stroke={theme.black}
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  )
}
