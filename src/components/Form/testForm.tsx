import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createForm } from 'final-form'
import type { ReactNode } from 'react'
import { Form } from 'react-final-form'
import { PanelHost } from '../Modal/PanelHost'

type TestOptions = { values?: object; errors?: object }

/** Draws fields in a form, for a test. */
export function renderForm(fields: ReactNode, { values, errors = {} }: TestOptions = {}) {
  const form = createForm({ onSubmit() {}, initialValues: values, validate: () => errors })
  render(
    <>
      <Form form={form} onSubmit={() => {}} subscription={{}}>
        {() => fields}
      </Form>
      <PanelHost />
    </>,
  )
  return {
    stored: (name: string) => (form.getState().values as Record<string, unknown>)[name],
    submit: () => act(async () => void form.submit()),
  }
}

export const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(name))
  })
