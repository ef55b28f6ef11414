import type { PickerOption } from './field'

type Area = { text: string; children?: Area[] }

const toOption = ({ text, children }: Area): PickerOption => ({
  label: text,
  value: text,
  children: children?.map(toOption),
})

/** China's provinces, cities and districts. The table is large, so it is loaded only when it is needed. */
export async function loadDivisions(): Promise<PickerOption[]> {
  const { useCascaderAreaData: readAreas } = await import('@vant/area-data')
  return readAreas().map(toOption)
}
