import { answeredText, statusOf } from '@/core/errors'
import { showAlert } from '@/platform/dialogs/alert'
import { formatString, strings } from '@/resources/strings'

const titles: Partial<Record<string, string>> = {
  name: strings['my-name'],
  about: strings['about-me'],
  pronouns: strings['my-pronouns'],
  birthday: strings['age-and-zodiac'],
  settings: strings['age-and-zodiac'],
  interests: strings['my-tags'],
}

/** The back end's own words come first, where it has any. */
const reasonOf = (error: unknown) => {
  const isImproper = statusOf(error) === 406
  return answeredText(error, 'desc') ?? (isImproper ? strings['guidelines-validation-error'] : strings['try-again'])
}

/** The editor has been left by then, and the profile shows again what it had. */
export const tellOfRefusedEdit = ({ fields, error }: { fields: string[]; error: unknown }) => {
  const title = fields.flatMap((field) => titles[field] ?? []).join(', ')
  if (title) showAlert(formatString(strings['edit-refused'], title), reasonOf(error))
}
