import { expect, it } from 'vitest'
import { isEmailValid, isPasswordValid } from './credentials-rules'

it.each([
  ['anna@example.org', true],
  ['anna.b+tovra@mail.example.co.uk', true],
  ['ännä@exämple.org', true],
  ['', false],
  ['anna', false],
  ['anna@example', false],
  ['anna@example.', false],
  ['anna@@example.org', false],
  ['an na@example.org', false],
  ['an:na@example.org', false],
])('the e-mail address "%s" is valid: %s', (text, isValid) => {
  expect(isEmailValid(text)).toBe(isValid)
})

it.each([
  ['1234', true],
  ['pässwörd#*©', true],
  ['123', false],
  ['secret🦊', false],
  ['secret❤️', false],
  ['secret🇩🇪', false],
  ['secret1️⃣', false],
])('the password "%s" is valid: %s', (text, isValid) => {
  expect(isPasswordValid(text)).toBe(isValid)
})
