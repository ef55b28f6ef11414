import type { RotationalApplication } from '@/services/rotation'

type Teachers = Pick<RotationalApplication, 'teacherIds' | 'teacherNames'>

const entriesOf = (text: unknown) =>
  String(text ?? '')
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

/** Returns the teachers of a stage, or those of the whole rotation if the stage has none. */
export function readTeachers(stage: Teachers, rotation: Teachers): { id: string; name: string }[] {
  const ids = entriesOf(stage.teacherIds || rotation.teacherIds)
  const names = entriesOf(stage.teacherNames || rotation.teacherNames)
  return names.flatMap((name, index) => {
    const id = ids[index]
    return id ? [{ id, name }] : []
  })
}
