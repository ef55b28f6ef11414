import { useState } from 'react'
import { toast } from '../Toast/toasts'
import type { PickerOption } from './field'
import { PickerField, type PickerFieldProps } from './PickerField'
import { WheelSheet } from './sheets/WheelSheet'
import { treeColumns } from './sheets/wheel'

type Tree = readonly PickerOption[]

type CascaderProps = PickerFieldProps<string> & {
  /** A tree, or what loads it whenever the field is opened. */
  options?: Tree | (() => Promise<Tree>)
  onChange?: (path: string[]) => void
}

/** The options on the way down a tree that these texts name. */
function walk(tree: Tree, [text, ...rest]: readonly string[]): PickerOption[] {
  const option = tree.find(({ value }) => String(value) === text)
  return option ? [option, ...walk(option.children ?? [], rest)] : []
}

/** A stored path as the user reads it: by its labels, if the tree knows them. */
export function pathText(tree: Tree, path: string): string {
  const texts = path.split('/')
  const chosen = walk(tree, texts)
  return chosen.length === texts.length ? chosen.map(({ label }) => label).join('/') : path
}

/** A path through a tree, stored as one text: "浙江省/杭州市/西湖区". */
export function Cascader({ options = [], onChange, ...props }: CascaderProps) {
  const [shownTree, setShownTree] = useState<Tree>()
  const { input, pickerTitle = '请选择' } = props
  // Some forms begin with an empty list.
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
          path={walk(shownTree, path.split('/')).map(({ value }) => value)}
          onConfirm={store}
          onClose={() => setShownTree(undefined)}
        />
      )}
    </>
  )
}
