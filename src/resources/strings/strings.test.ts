import { readdirSync } from 'node:fs'
import { describe, expect, it } from 'vitest'
import { formatString, strings } from '.'

const areas = readdirSync(`${import.meta.dirname}/en`).map((file) => file.replace('.ts', ''))
const tables: Record<string, string>[] = await Promise.all(
  areas.map(async (area) => Object.assign({}, ...Object.values(await import(`./en/${area}.ts`)))),
)

describe('strings', () => {
  it('have a unique key for each text', () => {
    expect(Object.keys(strings).sort()).toEqual(tables.flatMap(Object.keys).sort())
  })

  it('contain no empty texts, and no Cyrillic or Greek letters', () => {
    const faulty = Object.entries(strings).filter(
      ([, text]) => !text.trim() || /\p{Script=Cyrillic}|\p{Script=Greek}/u.test(text),
    )

    expect(faulty).toEqual([])
  })

  it('have spaces between the parts of the line with the remaining days', () => {
    const line =
      strings['just-days-to-go-part1'] +
      formatString(strings['just-days-to-go-part2'], 3) +
      strings['just-days-to-go-part3']

    expect(line).toBe('JUST 3 DAYS TO GO')
  })
})

describe('formatString', () => {
  it('replaces each placeholder by its value', () => {
    expect(formatString(strings['amount-of-amount'], 12, 50)).toBe('$12 of $50')
    expect(formatString(strings['count-items'], '3')).toBe('3 items')
  })

  it('inserts a value unchanged, even if it contains a placeholder', () => {
    expect(formatString('{0} and {1}', '{1} $&', 'Ann')).toBe('{1} $& and Ann')
  })

  it('returns a list if a value is a React element', () => {
    const terms = { word: 'Terms' }
    const privacy = { word: 'Privacy' }

    expect(formatString(strings['continue-pp-and-terms'], terms, privacy)).toEqual([
      'By clicking “Continue” button you agree to our ',
      terms,
      ' and ',
      privacy,
    ])
  })

  it("doesn't compile if the number of values and placeholders differs", () => {
    // @ts-expect-error the second value is missing
    formatString(strings['amount-of-amount'], 12)
    // @ts-expect-error the text has no placeholder
    formatString(strings.ok, 12)
  })
})
