import type { PickerOption } from './field'

type Area = { text: string; children?: Area[] }

/** A record keeps names, not codes: they are what people read in it later. */
const toOption = ({ text, children }: Area): PickerOption => ({
  label: text,
  value: text,
  children: children?.map(toOption),
})

/** China's provinces, cities and districts, for a `Cascader`. The table loads when first asked for. */
export async function loadAreas(): Promise<readonly PickerOption[]> {
  const { useCascaderAreaData: readAreas } = await import('@vant/area-data')
  return readAreas().map(toOption)
}
