import { isRecord } from '@/core/utilities/is-record'
import { Refusal } from './refusal'

type Fields = Record<string, unknown>

const reader =
  <T>(kind: string, isRight: (value: unknown) => value is T) =>
  (body: unknown, name: string): T => {
    const value = isRecord(body) ? body[name] : undefined
    if (!isRight(value)) throw new Refusal(400, `"${name}" must be ${kind}`)
    return value
  }

const isText = (value: unknown): value is string => typeof value === 'string'
const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value)
const isFlag = (value: unknown): value is boolean => typeof value === 'boolean'
const isList = (value: unknown): value is unknown[] => Array.isArray(value)

export const isTexts = (value: unknown): value is string[] => isList(value) && value.every(isText)

export const textIn = reader('a text', isText)
export const numberIn = reader('a number', isNumber)
export const flagIn = reader('a flag', isFlag)
export const textsIn = reader('a list of texts', isTexts)
export const fieldsIn = reader('a record', isRecord)
export const recordsIn = reader(
  'a list of records',
  (value): value is Fields[] => isList(value) && value.every(isRecord),
)
/** Of a badge that is worn; null takes it off. */
export const placeIn = reader('0, 1, 2 or null', (value): value is 0 | 1 | 2 | null =>
  [0, 1, 2, null].includes(value as number),
)
export const textOrNullIn = reader('a text or null', (value): value is string | null => value === null || isText(value))

/** Reads the field only when it was sent. */
export const sent = <T>(read: (body: unknown, name: string) => T, body: unknown, name: string): T | undefined =>
  isRecord(body) && body[name] !== undefined ? read(body, name) : undefined
