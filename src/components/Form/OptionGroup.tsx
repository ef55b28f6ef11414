import { type ComponentType, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CheckBoxProps } from './CheckBox'
import type { PickerOption } from './field'
import { OptionSheet } from './sheets/OptionSheet'

/** What both groups take; other props go to every option. */
export type GroupProps = Omit<CheckBoxProps, 'option' | 'isSelect' | 'arrow' | 'onPress'> & {
  dict?: readonly PickerOption[]
}

type OptionGroupProps = GroupProps & {
  component: ComponentType<CheckBoxProps>
  isChosen: (option: PickerOption) => boolean
  /** `parent` is the option of the group under which `option` stands. */
  onChoose: (option: PickerOption, parent: PickerOption) => void
}

/** The options of a group, side by side or one below the other. */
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

/** An option with finer ones under it: a sheet offers them, and the chosen one shows in its place. */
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
