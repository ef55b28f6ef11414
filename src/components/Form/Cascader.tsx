import { useState } from 'react'
import { toast } from '../Toast/toasts'
import type { PickerOption } from './field'
import { PickerField, type PickerFieldProps } from './PickerField'
import { WheelSheet } from './sheets/WheelSheet'
import { treeColumns } from './sheets/wheel'

type Tree = readonly PickerOption[]

type CascaderProps = PickerFieldProps<string> & {
  /** A tree, or a function that loads it each time the field is opened. */
  options?: Tree | (() => Promise<Tree>)
  onChange?: (path: string[]) => void
}

/** Finds the chosen option of each level. Stops at the first text that isn't in the tree. */
function findChosen(tree: Tree, [text, ...rest]: readonly string[]): PickerOption[] {
  const option = tree.find(({ value }) => String(value) === text)
  return option ? [option, ...findChosen(option.children ?? [], rest)] : []
}

/** Returns the labels of a stored path, or the path itself if the tree doesn't have all its options. */
export function pathText(tree: Tree, path: string): string {
  const texts = path.split('/')
  const chosen = findChosen(tree, texts)
  return chosen.length === texts.length ? chosen.map(({ label }) => label).join('/') : path
}

/** A path through a tree, stored as one text: "浙江省/杭州市/西湖区". */
export function Cascader({ options = [], onChange, ...props }: CascaderProps) {
  const [shownTree, setShownTree] = useState<Tree>()
  const { input, pickerTitle = '请选择' } = props
  // In some forms, the initial value is an empty list.
  const path = [input.value].flat().join('/')

  async function open() {
    const tree = typeof options === 'function' ? await options() : options
    if (tree.length) setShownTree(tree)
    else toast.show('没有数据')
  }

  function store(path: readonly (string | number)[]) {
    const entries = path.map(String).filter(Boolean)
    input.onChange(entries.join('/'))
    onChange?.(entries)
  }

  return (
    <>
      <PickerField
        {...props}
        text={pathText(typeof options === 'function' ? [] : options, path)}
        onOpen={open}
      />
      {shownTree && (
        <WheelSheet
          title={pickerTitle}
          columns={treeColumns(shownTree)}
          path={findChosen(shownTree, path.split('/')).map(({ value }) => value)}
          onConfirm={store}
          onClose={() => setShownTree(undefined)}
        />
      )}
    </>
  )
}
