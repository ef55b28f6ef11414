/*
 * Fills an address field from the position in the store, or from typing. `awaited` decides whether
 * a device address may be written: it is set for a field that starts empty and by the locate
 * button, and cleared by the first address or by typing.
 */
import { useEffect, useState } from 'react'
import { ActivityIndicator } from 'react-native'
import { useLocation } from '@/hooks/useLocation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSelector } from '@/store'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'
import { type BoxProps, TextBox } from './TextBox'

/** An address that the device finds or the user types. */
export function LocationInput({
  input,
  meta,
  label,
  required,
  labelConfig,
  placeholder: _,
  style,
  ...props
}: FormFieldProps<string> & BoxProps) {
  const { getLocation } = useLocation()
  const { locationLoading, currentPosition } = useSelector(({ location }) => location)
  const { formattedAddress = '' } = currentPosition

  /**
   * Set while an address from the device may fill the field. The draft includes that address only if the user
   * has asked for it (`isInDraft`).
   */
  const [awaited, setAwaited] = useState(input.value ? undefined : { isInDraft: false })
  // Clearing `awaited` makes this happen once: after "文三路 90 号" is filled in, a later "延安路 1 号" is
  // ignored. The next line still reads the old `awaited`, since the state changes only with the
  // next render.
  const fill = useStableCallback(() => {
    setAwaited(undefined)
    input.onChange(formattedAddress, awaited)
  })
  // Covers both orders: the address may already be known when the field starts waiting, or arrive
  // later.
  useEffect(() => {
    if (awaited && formattedAddress) fill()
  }, [awaited, formattedAddress, fill])

  function locate() {
    setAwaited({ isInDraft: true })
    getLocation()
  }

  // Typing ends the wait, so a late address can't overwrite the user's text.
  function type(text: string) {
    setAwaited(undefined)
    input.onChange(text)
  }

  return (
    <FieldBlock {...{ meta, label, required, labelConfig, style }}>
      <TextBox
        accessibilityLabel={label}
        multiline
        rows={2}
        maxLength={250}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        {...props}
        placeholder="请输入地址，如道路、门牌号、小区、楼栋号等"
        input={input}
        meta={meta}
        text={input.value}
        onType={type}
        end={
          locationLoading ? (
            <ActivityIndicator size="small" color={theme.primaryColor} />
          ) : (
            <IconButton
              icon="location"
              label="定位"
              size={20}
              color={theme.primaryColor}
              onPress={locate}
            />
          )
        }
      />
    </FieldBlock>
  )
}
