import { useState } from 'react'
import { DepartmentPopup } from './DepartmentPopup'
import { DropDownMenu } from './DropDownMenu'
import type { Department } from './department'

type DepartmentMenuProps = {
  /** From the one that the user manages down to the one whose plans are listed. */
  trail: Department[]
  onChange: (trail: Department[]) => void
}

export function DepartmentMenu({ trail, onChange }: DepartmentMenuProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <DropDownMenu label="科室" text={trail.at(-1)?.label ?? ''} onPress={() => setOpen(true)} />
      {isOpen && (
        <DepartmentPopup
          beginning={trail}
          onClose={() => setOpen(false)}
          onSubmit={(chosen) => {
            onChange(chosen)
            setOpen(false)
          }}
        />
      )}
    </>
  )
}
