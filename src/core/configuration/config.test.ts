import { describe, expect, it } from 'vitest'
import { processConfig } from './conditional-values'
import { Config } from './config'

const ann = { tags: ['customer', 'vip'], experimentTags: ['a'], platform: 'ios' }

describe('a conditional value', () => {
  it.each([
    ['the first that applies wins', { '@tags(vip)': 1, '@experiments(a)': 2 }, 1],
    ['a key that doesn’t apply is passed over', { '@tags(none)': 1, '@experiments(a)': 2 }, 2],
    ['the default counts only when nothing else applies', { '@default': 1, '@tags(vip)': 2 }, 2],
    ['the default is the last resort', { '@tags(none)': 1, '@default': 2 }, 2],
    ['nothing applies and there is no default', { '@tags(none)': 1 }, undefined],
    ['all names must be there', { '@experiments(a,b)': 1, '@default': 2 }, 2],
    ['none of the names may be there', { '@without-tags(none,vip)': 1, '@without-experiments(b)': 2 }, 2],
    ['one of the platforms is enough', { '@platform(android,ios)': 1 }, 1],
    ['joined conditions must all hold', { '@tags(vip)@platform(android)': 1, '@tags(vip)@platform(ios)': 2 }, 2],
    ['blanks don’t matter', { '@ tags( customer, vip )': 1 }, 1],
    ['case does', { '@tags(VIP)': 1, '@default': 2 }, 2],
    ['an unknown condition never holds', { '@country(fr)': 1, '@default': 2 }, 2],
    ['no experiments are always there, no platform never is', { '@platform()': 1, '@experiments()': 2 }, 2],
    ['the chosen value is taken as it is', { '@tags(vip)': { '@default': 1 } }, { '@default': 1 }],
    ['a plain key beside makes it a plain record', { '@default': 1, plain: 2 }, { '@default': 1, plain: 2 }],
    ['lists are not looked into', [{ '@default': 1 }], [{ '@default': 1 }]],
    ['an empty record is nothing', {}, undefined],
  ])('%s', (_rule, value, expected) => {
    expect(processConfig({ outer: { value } }, ann)).toEqual({ outer: { value: expected } })
  })
})

describe('settings from the server', () => {
  it('replace a conditional value as a whole, or add an alternative to it', () => {
    const config = new Config()
    config.update({ features: { newStarsEnabled: true, perfectMatchEnabled: { '@tags(vip)': true } } })
    expect(config.config.features).toMatchObject({ newStarsEnabled: true, perfectMatchEnabled: false })

    config.applyTags(['vip'], [])
    expect(config.config.features).toMatchObject({ newStarsEnabled: true, perfectMatchEnabled: true })
  })

  it('add up, and leave what they don’t name', () => {
    const config = new Config()
    config.update({ charitySkinIdParts: ['golden'], logger: { 'min-log-level': 3 } })
    config.update({ logger: { 'track-dislike': false } })

    expect(config.config.charitySkinIdParts).toEqual(['golden', 'rainbowy', 'rainbow-glance', 'prideful-twinkles'])
    expect(config.config.logger).toEqual({ 'min-log-level': 3, 'track-dislike': false })
    expect(new Config().config.logger['min-log-level']).toBe(1)
  })

  it('can’t reach what all records have in common', () => {
    new Config().update(JSON.parse('{"__proto__":{"isOwned":true},"features":{"__proto__":{"isOwned":true}}}'))

    expect({}).not.toHaveProperty('isOwned')
  })

  it('are resolved with the lists that the user has by then', () => {
    const config = new Config()
    const user = { tags: [] as string[], experimentTags: [] as string[] }
    config.start(user)
    user.experimentTags = ['ideal.match']
    config.update({})

    expect(config.paramWithPath('features.perfectMatchEnabled')).toBe(true)
  })
})

it('tells followers of a value only when it is another one', () => {
  const config = new Config()
  const seen: unknown[] = []
  config.paramWithPath$('networkTimeout').subscribe((value) => seen.push(value))

  config.update({ 'notifications-screen-time-diff': 1 })
  config.update({ networkTimeout: 20 })

  expect(seen).toEqual([15_000, 20])
})

it('gives nothing for a path that leads nowhere', () => {
  const config = new Config()
  config.update({ customerSupport: null })

  expect(config.paramWithPath('customerSupport.id')).toBeUndefined()
  // @ts-expect-error a misspelt path doesn't compile
  expect(config.paramWithPath('features.show-logut')).toBeUndefined()
})
