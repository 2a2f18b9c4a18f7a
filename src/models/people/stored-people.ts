import { parseUserBadge, userEventFieldParsers, userFieldParsers } from '@/api/rest/records'
import type { MediaType } from '@/core/enums'
import {
  anyOf,
  flag,
  key,
  listOf,
  number,
  optional,
  or,
  type Reader,
  recordOf,
  someOf,
  tableOf,
  text,
  word,
} from '@/core/utilities/reading'
import type { UserDetails, UserMedium } from './user-details'
import type { UserEvent } from './user-event'

const badges: Reader<UserDetails['badges']> = anyOf<NonNullable<UserDetails['badges']>>(
  listOf(parseUserBadge),
  tableOf(parseUserBadge),
)

/** Somebody as the store has them. */
export const storedUser = recordOf<UserDetails>({
  ...userFieldParsers,
  id: or('', text),
  badges: optional(badges),
  media: optional(listOf(recordOf<UserMedium>({ basename: key, mediatype: or('', text), tags: someOf(text) }))),
  thumbnail: optional(key),
  thumbnailType: optional(word<MediaType>()),
})

export const storedEvent = recordOf<UserEvent>({
  ...userEventFieldParsers,
  timestamp: or(0, number),
  'user-details': optional(storedUser),
  _isUnlisted: optional(flag),
})
