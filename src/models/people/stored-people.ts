import { parseUserBadge, userEventFieldParsers, userFieldParsers } from '@/api/rest/records'
import type { MediaType } from '@/core/enums'
import {
  dictionaryOf,
  enumParser,
  firstValidOf,
  listOf,
  listOrEmpty,
  optional,
  type Parser,
  parseBoolean,
  parseNonEmptyString,
  parseNumber,
  parseString,
  recordOf,
  withDefault,
} from '@/core/utilities/parsing'
import type { UserDetails, UserMediaFile } from './user-details'
import type { UserEvent } from './user-event'

const badges: Parser<UserDetails['badges']> = firstValidOf<NonNullable<UserDetails['badges']>>(
  listOf(parseUserBadge),
  dictionaryOf(parseUserBadge),
)

/** Parses a person from storage. */
export const parseStoredUser = recordOf<UserDetails>({
  ...userFieldParsers,
  id: withDefault('', parseString),
  badges: optional(badges),
  media: optional(
    listOf(
      recordOf<UserMediaFile>({
        basename: parseNonEmptyString,
        mediatype: withDefault('', parseString),
        tags: listOrEmpty(parseString),
      }),
    ),
  ),
  thumbnail: optional(parseNonEmptyString),
  thumbnailType: optional(enumParser<MediaType>()),
})

export const parseStoredEvent = recordOf<UserEvent>({
  ...userEventFieldParsers,
  timestamp: withDefault(0, parseNumber),
  'user-details': optional(parseStoredUser),
  _isUnlisted: optional(parseBoolean),
})
