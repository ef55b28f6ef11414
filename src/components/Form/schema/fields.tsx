/*
 * Chooses the component that renders an item by the item's type. Most of these components take the
 * item out of their props, turn its settings into props for one concrete input, and pass the rest,
 * including `parse`, on to `FormField`. Choices get their options from `useOptions`, so the input
 * they show can depend on whether the options have arrived. Items of the type "slot" find their
 * component in a table here or among those that the page provides.
 */
import { type ComponentType, useState } from 'react'
import type { FormItem, FormItemType } from '@/services/formRecord'
import { SignInput } from '../../Signature/SignInput'
import { Cascader } from '../Cascader'
import { CheckBoxGroup } from '../CheckBoxGroup'
import { DatePicker } from '../DatePicker'
import { loadDivisions } from '../divisions'
import { FormActionSheet } from '../FormActionSheet'
import { FormField } from '../FormField'
import type { FormFieldProps } from '../field'
import { Input } from '../Input'
import { LocationInput } from '../LocationInput'
import { MultiplePicker } from '../MultiplePicker'
import { RadioGroup } from '../RadioGroup'
import { SexSlot } from '../SexSlot'
import { SinglePicker } from '../SinglePicker'
import { SliderField } from '../SliderField'
import { TextArea } from '../TextArea'
import { TimePicker } from '../TimePicker'
import { UploadContainer } from '../upload/UploadContainer'
import { Divider } from './Divider'
import { asksForDivision } from './options'
import { PendingOptions } from './PendingOptions'
import { useOptions } from './useOptions'

/** The fields that a page provides for items of the type "slot", by their `slotName`. */
export type CustomSlots = { [slotName in string]?: ComponentType<FormFieldProps<never>> }

type ItemProps = Pick<FormItem, 'name' | 'label' | 'required' | 'placeholder'> & {
  item: FormItem
  parse: (value: unknown, name: string) => unknown
  customSlot?: CustomSlots
}

/** In forms from the server, a number may be a text, or an empty text. */
function toNumber(value: number | string | undefined): number | undefined {
  // `parseFloat` ignores what follows the number, so "20px" gives 20. An empty text and undefined
  // both give NaN, which becomes undefined below.
  const number = Number.parseFloat(String(value))
  return Number.isNaN(number) ? undefined : number
}

/** The limit 0 means that there is none. */
const toLimit = (value: number | string | undefined) => toNumber(value) || undefined

const Line = ({ item, ...field }: ItemProps) =>
  item.inputType === 'textarea' ? (
    <Lines item={item} {...field} />
  ) : (
    <FormField
      {...field}
      component={Input}
      maxLength={toLimit(item.maxlength)}
      secureTextEntry={item.inputType === 'password'}
      keyboardType={item.inputType === 'number' ? 'numeric' : 'default'}
      valueType={item.valueType}
    />
  )

/**
 * Reached by the item type "textarea", or through `Line` by an input whose `inputType` is
 * "textarea". Without a usable `rows`, the field has one row.
 */
const Lines = ({ item, ...field }: ItemProps) => (
  <FormField
    {...field}
    component={TextArea}
    rows={toLimit(item.rows) ?? 1}
    maxLength={toLimit(item.maxlength)}
  />
)

/** Shows all options on the page, as soon as they are loaded. */
function Group({ item, ...field }: ItemProps) {
  const { options, ...pending } = useOptions(item)
  // Everything else that the hook returns, such as `load`, goes to the field that stands in until
  // there are options.
  if (!options) return <FormField {...field} {...pending} component={PendingOptions} />
  const props = { ...field, dict: options, arrangeStyle: item.arrangeStyle }
  return item.type === 'radio' ? (
    <FormField {...props} component={RadioGroup} />
  ) : (
    <FormField {...props} component={CheckBoxGroup} />
  )
}

/** Shows the options in a sheet. */
function Choice({ item, ...field }: ItemProps) {
  const { options, load } = useOptions(item)
  // `isPicker` counts only on the first render. Nothing sets this state back to false, so a field
  // that has become a list remains one.
  const [isList, setList] = useState(!!item.isPicker)
  const props = {
    ...field,
    dict: options,
    async beforeOpen() {
      // The field that is open now must not turn into an action sheet when the options arrive.
      if (!options) setList(true)
      // Runs at each opening, even if the options are already there.
      return load()
    },
  }
  if (item.multiple) {
    const { multipleMax, multipleMini, sortable } = item
    const limits = { multipleMax: toLimit(multipleMax), multipleMini: toLimit(multipleMini) }
    return <FormField {...props} {...limits} component={MultiplePicker} sortable={sortable} />
  }
  // Five options still get the action sheet, six get the picker. While the options are undefined
  // this is false, so an unloaded field starts as a picker.
  const isShort = !!options && options.length <= 5
  return isShort && !isList ? (
    <FormField {...props} component={FormActionSheet} />
  ) : (
    <FormField {...props} component={SinglePicker} />
  )
}

function Path({ item, ...field }: ItemProps) {
  const { options, load } = useOptions(item)
  // Divisions take precedence over the item's own options. Otherwise the cascader gets the list
  // or, as long as there is none, the `load` function itself, not its result.
  const tree = asksForDivision(item) ? loadDivisions : (options ?? load)
  return <FormField {...field} component={Cascader} options={tree} />
}

const Day = ({ item, ...field }: ItemProps) => {
  const { format, dateType, minDate, maxDate } = item
  const props = { dateFormat: format, dateType, minDate, maxDate }
  return <FormField {...field} {...props} component={DatePicker} />
}

const Time = ({ item, ...field }: ItemProps) => {
  const { format, minTime, maxTime } = item
  return (
    <FormField {...field} {...{ minTime, maxTime }} component={TimePicker} timeFormat={format} />
  )
}

const Scale = ({ item, ...field }: ItemProps) => {
  // The bounds go through `toNumber` because 0 is a real bound: a `min` of "0" stays 0. A step of
  // 0 couldn't move the slider, so `toLimit` drops it.
  const range = { min: toNumber(item.min), max: toNumber(item.max), step: toLimit(item.step) }
  return <FormField {...field} {...range} component={SliderField} />
}

const Files = ({ item, ...field }: ItemProps) => (
  <FormField
    {...field}
    component={UploadContainer}
    type={item.uploadAction?.url}
    maxSize={toLimit(item.fileSize)}
    fileNum={toLimit(item.fileNum)}
    accept={item.accept}
    tipInfo={item.tipInfo}
  />
)

const Signature = ({ item: _, ...field }: ItemProps) => (
  <FormField {...field} component={SignInput} />
)

const SLOTS: CustomSlots = { SEX_SLOT: SexSlot, ADDRESS_DETAIL_SLOT: LocationInput }

/**
 * The names in `SLOTS` win, so a page can add slots but can't replace these two.
 */
export const slotOf = ({ slotName = '' }: FormItem, customSlot?: CustomSlots) =>
  SLOTS[slotName] ?? customSlot?.[slotName]

/**
 * Takes `customSlot` out of the props, so that it doesn't reach `FormField`. An unknown slot name
 * renders nothing.
 */
function Slot({ item, customSlot, ...field }: ItemProps) {
  const component = slotOf(item, customSlot)
  return component ? <FormField {...field} component={component} /> : null
}

/**
 * The `Record` type demands an entry for each `FormItemType`, so a new type doesn't compile
 * without one. `Group` shows check boxes for whatever type isn't "radio".
 */
export const FIELDS: Record<FormItemType, ComponentType<ItemProps>> = {
  input: Line,
  textarea: Lines,
  radio: Group,
  checkbox: Group,
  'action-sheet': Choice,
  picker: Choice,
  cascader: Path,
  date: Day,
  time: Time,
  slider: Scale,
  upload: Files,
  sign: Signature,
  slot: Slot,
  divider: Divider,
}
