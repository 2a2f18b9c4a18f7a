import { readdirSync } from 'node:fs'
import { describe, expect, it } from 'vitest'
import { formatString, strings } from '.'

const areas = readdirSync(`${import.meta.dirname}/en`).map((file) => file.replace('.ts', ''))
const tables: Record<string, string>[] = await Promise.all(
  areas.map(async (area) => Object.assign({}, ...Object.values(await import(`./en/${area}.ts`)))),
)

describe('strings', () => {
  it('join every table, and no key stands in two of them', () => {
    expect(Object.keys(strings).sort()).toEqual(tables.flatMap(Object.keys).sort())
  })

  it('hold no empty text and no letter that only looks Latin', () => {
    const faulty = Object.entries(strings).filter(
      ([, text]) => !text.trim() || /\p{Script=Cyrillic}|\p{Script=Greek}/u.test(text),
    )

    expect(faulty).toEqual([])
  })

  it('keep the blanks that join the pieces of one sentence', () => {
    const line =
      strings['just-days-to-go-part1'] +
      formatString(strings['just-days-to-go-part2'], 3) +
      strings['just-days-to-go-part3']

    expect(line).toBe('JUST 3 DAYS TO GO')
  })
})

describe('formatString', () => {
  it('puts each value in its place', () => {
    expect(formatString(strings['amount-of-amount'], 12, 50)).toBe('$12 of $50')
    expect(formatString(strings['count-items'], '3')).toBe('3 items')
  })

  it('takes a value as it is, whatever it contains', () => {
    expect(formatString('{0} and {1}', '{1} $&', 'Ann')).toBe('{1} $& and Ann')
  })

  it('gives the pieces in order when a value is an element', () => {
    const terms = { word: 'Terms' }
    const privacy = { word: 'Privacy' }

    expect(formatString(strings['continue-pp-and-terms'], terms, privacy)).toEqual([
      'By clicking “Continue” button you agree to our ',
      terms,
      ' and ',
      privacy,
    ])
  })

  it('needs a value for each placeholder', () => {
    // @ts-expect-error the second value is missing
    formatString(strings['amount-of-amount'], 12)
    // @ts-expect-error the text has no placeholder
    formatString(strings.ok, 12)
  })
})
