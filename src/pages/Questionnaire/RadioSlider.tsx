/*
 * Packs two questions, whether there is a symptom and how much it matters, into one number. That
 * number lives in the form's input; the component itself remembers just whether the slider is
 * open. Answering yes opens the slider, and choosing a step or answering no closes it.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Radio } from '@/components/Form/CheckBox'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { theme } from '@/components/theme'
import { SeveritySlider, severityOptions } from './SeveritySlider'

/** 0: the user doesn't have the symptom. 1 to 4: how much it affects her. undefined: not answered yet. */
function readSeverity(value: unknown): number | undefined {
  // The value may arrive as text or out of range: '3' gives 3, 7 gives 4, -1 gives 0, and
  // undefined or null gives undefined.
  const number = Number.parseInt(String(value), 10)
  return Number.isNaN(number) ? undefined : Math.min(Math.max(number, 0), 4)
}

/** Asks whether the user has a symptom and, if so, how much it affects her. */
export function RadioSlider({ input, ...props }: FormFieldProps<number>) {
  const severity = readSeverity(input.value)
  // False for 0 and for undefined alike. The first radio therefore compares with 0 itself, so that
  // an unanswered question shows neither radio as selected.
  const hasIssue = !!severity
  // Read at the first render only: an earlier answer of 1 to 4 starts with the slider open, but a
  // later change of the value doesn't open it.
  const [isOpen, setOpen] = useState(hasIssue)
  const text = severityOptions.find(({ value }) => value === severity)?.label

  function answer(has: boolean) {
    // Tapping yes again keeps the step chosen before, so 3 stays 3; 0 or no answer becomes 1, the
    // lowest step.
    input.onChange(has ? severity || 1 : 0)
    setOpen(has)
  }
  function choose(value: number) {
    input.onChange(value)
    setOpen(false)
  }

  return (
    <FieldBlock {...props}>
      <View role="radiogroup" aria-label={props.label} style={styles.options}>
        <Radio
          option={{ label: '没有', value: 0 }}
          isSelect={severity === 0}
          onPress={() => answer(false)}
        />
        <View style={styles.issue}>
          <Radio
            aria-label={hasIssue ? `有，对我的影响程度${text}` : '有'}
            option={{ label: hasIssue ? '有，对我的影响程度' : '有', value: 1 }}
            isSelect={hasIssue}
            onPress={() => answer(true)}
          />
          {hasIssue && (
            <Text aria-hidden style={styles.severity}>
              {text}
            </Text>
          )}
        </View>
      </View>
      {isOpen && <SeveritySlider value={severity || 1} onChoose={choose} />}
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30 },
  issue: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  severity: {
    ...theme.text.normal,
    color: theme.primaryColor,
    fontWeight: '500',
    textDecorationLine: 'underline',
  },
})
