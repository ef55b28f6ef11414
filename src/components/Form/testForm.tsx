/*
 * Renders fields in a real form for tests, and returns functions that read its values and draft
 * and submit it. The panel host is rendered beside the form for fields that open a sheet.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createForm } from 'final-form'
import type { ReactNode } from 'react'
import { PanelHost } from '../Modal/PanelHost'
import { draftOf } from './changes'
import { Form, type Mistakes } from './Form'

type TestOptions = {
  values?: object
  mistakes?: Mistakes
  onSubmit?: (values: object) => unknown
}

export function renderForm(
  fields: ReactNode,
  { values = {}, mistakes, onSubmit = () => {} }: TestOptions = {},
) {
  const form = createForm<object>({ onSubmit() {}, initialValues: values })
  // Replaced on each render of the form, so `submit` calls the latest function.
  let send = () => {}
  render(
    <>
      <Form form={form} check={() => mistakes} onSubmit={onSubmit}>
        {({ submit }) => {
          send = submit
          return fields
        }}
      </Form>
      <PanelHost />
    </>,
  )
  return {
    stored: (name: string) => (form.getState().values as Record<string, unknown>)[name],
    draft: () => draftOf(form, form.getState()),
    submit: () => act(async () => void send()),
  }
}

/**
 * The async `act` lets updates that follow the press finish before the test continues.
 */
export const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(name))
  })
