import { isRecord } from '@/core/utilities/is-record'
import { showAlert } from '@/platform/alert'
import { formatString, strings } from '@/resources/strings'

const titles: Partial<Record<string, string>> = {
  name: strings['my-name'],
  about: strings['about-me'],
  pronouns: strings['my-pronouns'],
  birthday: strings['age-and-zodiac'],
  settings: strings['age-and-zodiac'],
  interests: strings['my-tags'],
}

/** The back end's own words come first, where it has any for the user. */
const reasonOf = (error: unknown) => {
  const { status, response }: { status?: unknown; response?: unknown } = isRecord(error) ? error : {}
  if (isRecord(response) && typeof response.desc === 'string' && response.desc !== '') return response.desc
  return status === 406 ? strings['guidelines-validation-error'].replace('\n', '') : strings['try-again']
}

/** The editor has been left by then, and the profile shows again what it had. */
export const tellOfRefusedEdit = ({ fields, error }: { fields: string[]; error: unknown }) => {
  const title = fields.flatMap((field) => titles[field] ?? []).join(', ')
  if (title) showAlert(formatString(strings['edit-refused'], title), reasonOf(error))
}
