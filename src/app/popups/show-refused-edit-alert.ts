import { serverErrorTextOf, statusOf } from '@/core/errors'
import type { ProfileEdits } from '@/models/current-user/current-user-state'
import { showAlert } from '@/platform/dialogs/alert'
import { formatString, strings } from '@/resources/strings'

/**
 * The names of the profile's fields in the alert. Undefined for fields that the user can't edit, such as the position.
 */
const titles: Record<keyof ProfileEdits, string | undefined> = {
  name: strings['my-name'],
  about: strings['about-me'],
  pronouns: strings['my-pronouns'],
  birthday: strings['age-and-zodiac'],
  settings: strings['age-and-zodiac'],
  interests: strings['my-tags'],
  mentalAge: undefined,
  latitude: undefined,
  longitude: undefined,
}

/** The server's explanation, or a general text if the server sends none. */
const reasonOf = (error: unknown) => {
  const isImproper = statusOf(error) === 406
  return (
    serverErrorTextOf(error, 'desc') ?? (isImproper ? strings['guidelines-validation-error'] : strings['try-again'])
  )
}

/** Shows an alert if the server has refused a change of the profile. */
export const showRefusedEditAlert = ({ fields, error }: { fields: (keyof ProfileEdits)[]; error: unknown }) => {
  const title = fields.flatMap((field) => titles[field] ?? []).join(', ')
  if (title) showAlert(formatString(strings['edit-refused'], title), reasonOf(error))
}
