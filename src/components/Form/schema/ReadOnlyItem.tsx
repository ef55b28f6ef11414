/*
 * Draws one item of a form as a finished answer instead of an input. `ReadOnlyItem` looks up a
 * component by the item's type, and `FormField` connects it to the answer of that name. Types with
 * options first load them through `useOptions`, then translate stored values into labels. Most of
 * the others end in `ReadOnlyText`.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { useOpenFile } from '@/hooks/useOpenFile'
import type { FormItem, FormItemType } from '@/services/formRecord'
import { Image } from '../../Image'
import { theme } from '../../theme'
import { pathText } from '../Cascader'
import { findChoice, listOf, withSubOptions } from '../choices'
import { FieldBlock } from '../FieldBlock'
import { FormField } from '../FormField'
import type { FormFieldProps } from '../field'
import { TagSelect } from '../TagSelect'
import { FileThumb, filesOf, thumbStyles } from '../upload/FileThumb'
import { Divider } from './Divider'
import { PatientInfoCard } from './PatientInfoCard'
import { PendingOptions } from './PendingOptions'
import { ReadOnlyText } from './ReadOnlyText'
import { useOptions } from './useOptions'

type AnswerProps = FormFieldProps & { item: FormItem }

export function ReadOnlyItem({ formItem }: { formItem: FormItem }) {
  // A divider has no answer, so it never reaches `FormField`. The fixed "h4" replaces the item's
  // own level, colour and frame, which gives size 18 in the default grey.
  if (formItem.type === 'divider') return <Divider item={{ ...formItem, fontLevel: 'h4' }} />
  const { name, label, type } = formItem
  return <FormField name={name} component={ANSWERS[type]} item={formItem} label={label} />
}

/**
 * A password is shown as one dot per character, so its length stays visible but its text doesn't.
 */
const Plain = ({ item, label, input }: AnswerProps) => (
  <ReadOnlyText
    label={label}
    text={item.inputType === 'password' ? '•'.repeat(String(input.value).length) : input.value}
    useEditor={item.useEditor}
  />
)

/** Shows the labels of the chosen options. An option that no longer exists is shown by its value. */
function Choice({ item, label, input, meta }: AnswerProps) {
  // `pending` holds what `PendingOptions` needs to report a failure and load again.
  const { options, ...pending } = useOptions(item)
  if (!options) return <PendingOptions {...{ label, input, meta }} {...pending} />
  // Searches nested options as well, because an answer may be the value of a suboption.
  const nameOf = (value: unknown) => findChoice(withSubOptions(options), value)?.label ?? value
  // Wrapping and flattening lets one line handle a single value and a list: "P" becomes ["P"], and
  // a list stays as it is.
  return <ReadOnlyText label={label} text={[input.value].flat().map(nameOf).join('、')} />
}

/** Shows all options, and marks the chosen ones. */
function Choices({ item, label, input, meta }: AnswerProps) {
  const { options, ...pending } = useOptions(item)
  if (!options) return <PendingOptions {...{ label, input, meta }} {...pending} />
  // `TagSelect` gets its value as a list, whatever form the stored answer has.
  const chosen = { ...input, value: listOf(input.value) }
  const all = withSubOptions(options)
  return <TagSelect readOnly label={label} options={all} input={chosen} meta={meta} />
}

function Path({ item, label, input }: AnswerProps) {
  // Doesn't wait for the options: until they arrive, the path is worked out against an empty list.
  const { options = [] } = useOptions(item)
  return <ReadOnlyText label={label} text={pathText(options, String(input.value))} />
}

/**
 * An unanswered upload holds no list, and gets a text instead of thumbnails.
 */
function Files({ label, input }: AnswerProps) {
  const openFile = useOpenFile()
  if (!Array.isArray(input.value)) return <ReadOnlyText label={label} text="暂无文件" />
  return (
    <FieldBlock label={label}>
      <View style={thumbStyles.row}>
        {filesOf(input.value).map((file) => (
          <FileThumb key={file.url} file={file} onPress={() => openFile(file.url)} />
        ))}
      </View>
    </FieldBlock>
  )
}

/**
 * The answer is the image's source itself, given to `Image` as a text.
 */
const Signature = ({ label, input }: AnswerProps) => (
  <FieldBlock label={label}>
    <Image
      source={String(input.value)}
      accessibilityLabel={label}
      contentFit="contain"
      style={styles.signature}
    />
  </FieldBlock>
)

/**
 * Shows a text, or the patient's data. Other objects are left out: only the page that provides their form
 * field could show them.
 */
function Slot({ item, ...props }: AnswerProps) {
  // An answer that isn't an object can be shown as text, even if a custom component was used to
  // enter it.
  if (item.valueType !== 'object') return <Plain item={item} {...props} />
  return item.name === 'patientsInfo' ? (
    <PatientInfoCard {...(props as FormFieldProps<object>)} />
  ) : null
}

/**
 * The `Record` type makes the compiler demand an entry for each new item type. The table must stay
 * below `Plain` and `Signature`, which are constants and don't exist before their own lines have
 * run.
 */
const ANSWERS: Record<Exclude<FormItemType, 'divider'>, ComponentType<AnswerProps>> = {
  input: Plain,
  textarea: Plain,
  radio: Choice,
  'action-sheet': Choice,
  picker: Choice,
  checkbox: Choices,
  cascader: Path,
  date: Plain,
  time: Plain,
  slider: Plain,
  upload: Files,
  sign: Signature,
  slot: Slot,
}

const styles = StyleSheet.create({
  signature: { height: 100, borderRadius: 8, backgroundColor: theme.backgroundColor },
})
