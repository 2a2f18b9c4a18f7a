import { ReasonScreen } from '@/core/enums'
import { strings } from '@/resources/strings'

interface DeletionReasonPage {
  title: string
  text: string
  /** Of the field for a comment; without it there is none. */
  placeholder?: string
  /** Suggests to hide the account instead. */
  offersHiding: boolean
  /** The text says already what will be lost. */
  hasWarned: boolean
}

/** What is said to each reason for leaving. */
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
