import { describe, expect, it } from 'vitest'
import { fillArrayWithUndefined } from './lists'
import { numberFormatter, roundToDecimals } from './numbers'
import { getColorForProgressBar } from './progress-bar-colors'
import { checkIfTextContainsStopwords } from './stop-words'
import { defaultIncomingMessageColors, getInterestColor, getMessageColorsForUser } from './user-colors'
import { getZodiacForBirthday } from './zodiac'

it.each([
  [999, '999'],
  [1049, '1K'],
  [1250, '1.3K'],
  [-1500, '-1.5K'],
  [12.5, '12.5'],
])('formats the number %d as %s', (value, text) => expect(numberFormatter(value)).toBe(text))

it.each([
  [2.25, 2.3],
  [2.24, 2.2],
])('rounds %d to %d', (value, rounded) => expect(roundToDecimals(value, 1)).toBe(rounded))

it.each([
  ['1998-07-22', 'cancer'],
  ['1998-07-23T00:00:00.000Z', 'leo'],
  ['2000-12-31', 'capricorn'],
  ['2000-01-01', 'capricorn'],
  ['', undefined],
])('the zodiac sign for "%s" is %s', (birthday, sign) => expect(getZodiacForBirthday(birthday)).toBe(sign))

it('fills a short list with undefined', () => {
  expect(fillArrayWithUndefined([1, 2], 3)).toEqual([1, 2, undefined])
  expect(fillArrayWithUndefined([1, 2, 3, 4], 3)).toEqual([1, 2, 3, 4])
})

it.each([
  [0, '#FF0000'],
  [0.5, '#FFEC40'],
  [0.99, '#38FF34'],
  [1, '#38FF34'],
  [1.01, '#34FF9E'],
  [-0.2, '#FF0000'],
  [0 / 0, '#FF0000'],
  [5 / 0, '#FF0000'],
])('a progress bar with the value %d has the colour %s', (progress, color) =>
  expect(getColorForProgressBar(progress)).toBe(color),
)

it.each([
  ['what a Fool you are', true],
  ['FOOL', true],
  ['fool, you', false],
  ['foolish', false],
  [' Bad  Luck ', false],
  [' bad luck ', true],
  ['such bad luck', false],
  ['', false],
  [undefined, false],
])('the text "%s" contains a stop word: %s', (text, isFound) => {
  expect(checkIfTextContainsStopwords(text, ['Fool', 'bad luck', ''])).toBe(isFound)
})

describe('the colours of a person', () => {
  const userId = '20100xx'

  it('depend on the user id', () => {
    expect([0, 7, 8, 18].map((position) => getInterestColor(userId, position))).toEqual([
      '#2599BE',
      '#DC0C86',
      '#57C2FF',
      undefined,
    ])
    expect(getMessageColorsForUser(userId)).toEqual(['#DCFFCA', '#FFF1E6'])
  })

  it.each(['', '1234', 'abcdef'])('are the default colours for the invalid user id "%s"', (id) => {
    expect(getInterestColor(id, 0)).toBeUndefined()
    expect(getMessageColorsForUser(id)).toBe(defaultIncomingMessageColors)
  })
})
