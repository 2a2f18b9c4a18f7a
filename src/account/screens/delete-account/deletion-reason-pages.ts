import { ReasonScreen } from '@/core/enums'
import { strings } from '@/resources/strings'

interface DeletionReasonPage {
  title: string
  text: string
  /** The placeholder of the comment field. Undefined if the page has no such field. */
  placeholder?: string
  /** Whether the page suggests hiding the account instead of deleting it. */
  offersHiding: boolean
  /** Whether the page already warns about the loss of data. If not, a dialog asks for confirmation. */
  hasWarned: boolean
}

/** The pages that answer reasons to delete the account. Some reasons share a page. */
export const deletionReasonPages: Record<ReasonScreen, DeletionReasonPage> = {
  [ReasonScreen.MetSomeone]: {
    title: strings['description-thanks-for-feedback'],
    text: strings['description-met-someone-content'],
    offersHiding: true,
    hasWarned: true,
  },
  [ReasonScreen.NeedABreak]: {
    title: strings['description-are-you-sure'],
    text: strings['description-need-break-content'],
    offersHiding: true,
    hasWarned: true,
  },
  [ReasonScreen.TechnicalIssue]: {
    title: strings['description-share-story'],
    text: strings['description-share-story-technical-content'],
    placeholder: strings['description-input-placeholder'],
    offersHiding: true,
    hasWarned: false,
  },
  [ReasonScreen.Scam]: {
    title: strings['description-share-story'],
    text: strings['description-share-story-scam-content'],
    placeholder: strings['description-input-placeholder'],
    offersHiding: false,
    hasWarned: false,
  },
  [ReasonScreen.Another]: {
    title: strings['description-share-story'],
    text: strings['description-share-story-another-content'],
    placeholder: strings['description-input-placeholder-another'],
    offersHiding: false,
    hasWarned: false,
  },
}
