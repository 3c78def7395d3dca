import type { ClockFormField } from '@/service/check-in'

/** By field name: a text, or the addresses of the uploaded files. */
export type Answers = Record<string, string | string[] | undefined>

const ANSWERED_TYPES = ['text', 'image', 'video']

/** One value a field: empty while it is unanswered, and null for a field that takes no answer. */
export const formValues = (form: ClockFormField[], answers: Answers) =>
  form.map(({ type, name }) =>
    ANSWERED_TYPES.includes(type) ? [answers[name] ?? ''].flat().join(',') : null,
  )
