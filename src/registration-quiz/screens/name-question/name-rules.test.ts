import { expect, it } from 'vitest'
import { strings } from '@/resources/strings'
import { getNameError } from './name-rules'

it.each([
  ['', undefined],
  ['Al', strings['short-text-inapp-validation-error']],
  ['xo', strings['short-text-inapp-validation-error']],
  ['Ape', strings['guidelines-inapp-validation-error']],
  ['Alex', undefined],
])('checks the length and the words of the name "%s"', (name, objection) =>
  expect(getNameError(name, ['ape', 'xo'])?.title).toBe(objection),
)
