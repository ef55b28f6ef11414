/*
 * Shows a colour as a form field and lets the user pick another from a sheet. The form owns the
 * value: the matching option is looked up on each render, and gives the field its dot and label
 * and the list its checked row. A pick goes out through `input.onChange`, and the component itself
 * only remembers whether the sheet is open.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { FormFieldProps } from '@/components/Form/field'
import { PickerField } from '@/components/Form/PickerField'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { colorArray } from '../colors'

/** The colour of a shift's name. */
export function ChooseColor({ input, ...props }: FormFieldProps<string>) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  // The strings must be equal, including upper and lower case. A value that isn't in the list
  // leaves the field without dot and label, and no row is checked. Otherwise this is the very
  // object from the list, which is why the rows can compare with `===`.
  const chosen = colorArray.find(({ value }) => value === input.value)
  return (
    <>
      <PickerField
        {...props}
        input={input}
        start={chosen && <Dot color={chosen.value} />}
        text={chosen?.label}
        onOpen={() => setOpen(true)}
      />
      {isOpen && (
        <Sheet label="选择颜色" onClose={close}>
          <SheetBar title="选择颜色" onClose={close} />
          <ScrollView>
            {colorArray.map((color) => (
              <Touch
                key={color.value}
                role="radio"
                aria-checked={color === chosen}
                style={styles.row}
                onPress={() => {
                  input.onChange(color.value)
                  close()
                }}
              >
                <Dot color={color.value} />
                <Text style={styles.name}>{color.label}</Text>
              </Touch>
            ))}
          </ScrollView>
        </Sheet>
      )}
    </>
  )
}

const Dot = ({ color }: { color: string }) => (
  <View style={[styles.dot, { backgroundColor: color }]} />
)

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
  },
  dot: { width: 18, height: 18, borderRadius: 9 },
  name: { ...theme.text.large, color: theme.black },
})
