import { isRecord } from '@/core/utilities/is-record'
import { HttpError } from './http-error'

type Fields = Record<string, unknown>

const reader =
  <T>(kind: string, isRight: (value: unknown) => value is T) =>
  (body: unknown, name: string): T => {
    const value = isRecord(body) ? body[name] : undefined
    if (!isRight(value)) throw new HttpError(400, `"${name}" must be ${kind}`)
    return value
  }

const isText = (value: unknown): value is string => typeof value === 'string'
const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value)
const isFlag = (value: unknown): value is boolean => typeof value === 'boolean'
const isList = (value: unknown): value is unknown[] => Array.isArray(value)

export const isTextList = (value: unknown): value is string[] => isList(value) && value.every(isText)

export const parseTextField = reader('a text', isText)
export const parseNumberField = reader('a number', isNumber)
export const parseBooleanField = reader('a flag', isFlag)
export const parseTextListField = reader('a list of texts', isTextList)
export const parseRecordField = reader('a record', isRecord)
export const parseRecordListField = reader(
  'a list of records',
  (value): value is Fields[] => isList(value) && value.every(isRecord),
)
/** Parses the position of a badge on the profile. Null removes the badge from the profile. */
export const parseBadgePositionField = reader('0, 1, 2 or null', (value): value is 0 | 1 | 2 | null =>
  [0, 1, 2, null].includes(value as number),
)
export const parseTextOrNullField = reader(
  'a text or null',
  (value): value is string | null => value === null || isText(value),
)

/** Parses an optional field of a request's body. Returns undefined if the field is missing. */
export const parseOptionalField = <T>(
  read: (body: unknown, name: string) => T,
  body: unknown,
  name: string,
): T | undefined => (isRecord(body) && body[name] !== undefined ? read(body, name) : undefined)
