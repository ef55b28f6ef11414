import { useState } from 'react'
import { DepartmentPopup } from './DepartmentPopup'
import { DropDownMenu } from './DropDownMenu'
import type { Department } from './department'

type DepartmentMenuProps = {
  /** The departments from the highest one that the user can choose down to the one whose plans are listed. */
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
          initialTrail={trail}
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
