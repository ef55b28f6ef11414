import { type ComponentType, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CheckBoxProps } from './CheckBox'
import type { PickerOption } from './field'
import { OptionSheet } from './sheets/OptionSheet'

/** What `CheckBoxGroup` and `RadioGroup` share. All props except `dict` are passed to every option. */
export type GroupProps = Omit<CheckBoxProps, 'option' | 'isSelect' | 'arrow' | 'onPress'> & {
  dict?: readonly PickerOption[]
}

type OptionGroupProps = GroupProps & {
  component: ComponentType<CheckBoxProps>
  isChosen: (option: PickerOption) => boolean
  /** If `option` is a sub-option, `parent` is the option that contains it. Otherwise both are the same. */
  onChoose: (option: PickerOption, parent: PickerOption) => void
}

export const OptionGroup = ({ dict = [], isChosen, onChoose, ...props }: OptionGroupProps) => (
  <View style={styles.group}>
    {dict.map((option) => {
      const { component: Option, ...rest } = props
      const shared = { ...rest, option, isSelect: isChosen(option) }
      return option.children?.length ? (
        <Branch key={option.value} {...{ ...shared, isChosen, onChoose }} component={Option} />
      ) : (
        <Option key={option.value} {...shared} onPress={() => onChoose(option, option)} />
      )
    })}
  </View>
)

type BranchProps = Omit<OptionGroupProps, 'dict'> & { option: PickerOption; isSelect: boolean }

/** An option with sub-options. They open in a sheet, and the chosen one replaces the label of the option. */
function Branch({
  component: Option,
  option,
  isSelect,
  isChosen,
  onChoose,
  ...props
}: BranchProps) {
  const [isOpen, setOpen] = useState(false)
  const { children = [] } = option
  const chosen = children.find(isChosen)

  function choose(child: PickerOption) {
    onChoose(child, option)
    setOpen(false)
  }

  return (
    <>
      <Option
        {...props}
        option={{ ...option, label: chosen?.label ?? option.label }}
        isSelect={isSelect || !!chosen}
        arrow
        onPress={() => setOpen(true)}
      />
      {isOpen && (
        <OptionSheet
          title={option.label}
          list={children}
          selectValue={chosen?.value}
          onClose={() => setOpen(false)}
          onConfirm={choose}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30 },
})
