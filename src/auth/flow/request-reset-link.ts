import { api } from '@/api/rest'
import { answeredText, messageOf } from '@/core/errors'

/** Has a link for a new password sent to the address. */
export const requestResetLink = (email: string) => api.reminders().password.post({ type: 'password', email })

/** What the person is told when that didn't work; the back end's own words come first. */
export const reasonOf = (error: unknown) => answeredText(error, 'desc') ?? messageOf(error)
