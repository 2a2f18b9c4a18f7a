import { api } from '@/api/rest'
import { RestError } from '@/api/rest/send'
import { messageOf } from '@/core/errors'
import { isRecord } from '@/core/utilities/is-record'

/** Has a link for a new password sent to the address. */
export const requestResetLink = (email: string) => api.reminders().password.post({ type: 'password', email })

/** What the person is told when that didn't work; the back end's own words come first. */
export const reasonOf = (error: unknown) => {
  const answer = error instanceof RestError && isRecord(error.response) ? error.response : {}
  return typeof answer.desc === 'string' && answer.desc !== '' ? answer.desc : messageOf(error)
}
