import { serverErrorTextOf, statusOf } from '@/core/errors'
import type { ProfileEdits } from '@/models/current-user/current-user-state'
import { showAlert } from '@/platform/dialogs/alert'
import { formatString, strings } from '@/resources/strings'

/** Nothing for what this phone finds out by itself: nobody waits for that. */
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

/** The back end's own words come first, where it has any. */
const reasonOf = (error: unknown) => {
  const isImproper = statusOf(error) === 406
  return (
    serverErrorTextOf(error, 'desc') ?? (isImproper ? strings['guidelines-validation-error'] : strings['try-again'])
  )
}

/** The editor has been left by then, and the profile shows again what it had. */
export const showRefusedEditAlert = ({ fields, error }: { fields: (keyof ProfileEdits)[]; error: unknown }) => {
  const title = fields.flatMap((field) => titles[field] ?? []).join(', ')
  if (title) showAlert(formatString(strings['edit-refused'], title), reasonOf(error))
}
