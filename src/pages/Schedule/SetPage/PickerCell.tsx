/*
 * A cell that opens a wheel picker and reports the confirmed choice. The value belongs to the
 * parent; only whether the sheet is open is kept here. The sheet is mounted just while open, so
 * each opening starts afresh from the current `value`.
 */
import { useState } from 'react'
import { Cell } from '@/components/Cell'
import type { PickerOption } from '@/components/Form/field'
import { WheelSheet } from '@/components/Form/sheets/WheelSheet'
import { treeColumns, type WheelPath } from '@/components/Form/sheets/wheel'

type PickerCellProps = {
  title: string
  info?: string
  pickerTitle?: string
  /** A tree of options. The picker has a column for each level of the tree. */
  dict: readonly PickerOption[]
  /**
   * The chosen option of each column, from the root of the tree down. A flat `dict` has a path of
   * one value.
   */
  value: WheelPath
  isBusy?: boolean
  onChange: (value: WheelPath) => void
}

export function PickerCell(props: PickerCellProps) {
  const { title, info, pickerTitle = '请选择', dict, value, isBusy, onChange } = props
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Cell
        borderBottom
        role="button"
        disabled={isBusy}
        {...{ title, info }}
        onPress={() => setOpen(true)}
      />
      {isOpen && (
        <WheelSheet
          title={pickerTitle}
          columns={treeColumns(dict)}
          path={value}
          onConfirm={onChange}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  )
}
