import { describe, expect, it } from 'vitest'
import { processConfig } from './conditional-values'
import { Config } from './config'

const ann = { tags: ['customer', 'vip'], experimentTags: ['a'], platform: 'ios' }

describe('a conditional value', () => {
  it.each([
    ['the first key with a met condition wins', { '@tags(vip)': 1, '@experiments(a)': 2 }, 1],
    ['a key with an unmet condition is skipped', { '@tags(none)': 1, '@experiments(a)': 2 }, 2],
    ['a default before the other keys doesn’t win over them', { '@default': 1, '@tags(vip)': 2 }, 2],
    ['the default is used if no condition is met', { '@tags(none)': 1, '@default': 2 }, 2],
    ['the value is undefined if no condition is met and there is no default', { '@tags(none)': 1 }, undefined],
    ['all tags in a condition have to exist', { '@experiments(a,b)': 1, '@default': 2 }, 2],
    ['no tag in a “without” condition may exist', { '@without-tags(none,vip)': 1, '@without-experiments(b)': 2 }, 2],
    ['one of the listed platforms is enough', { '@platform(android,ios)': 1 }, 1],
    [
      'all conditions in one key have to be met',
      { '@tags(vip)@platform(android)': 1, '@tags(vip)@platform(ios)': 2 },
      2,
    ],
    ['spaces don’t matter', { '@ tags( customer, vip )': 1 }, 1],
    ['upper and lower case are different', { '@tags(VIP)': 1, '@default': 2 }, 2],
    ['an unknown condition is never met', { '@country(fr)': 1, '@default': 2 }, 2],
    [
      'an empty list of experiments is always met, an empty list of platforms never',
      { '@platform()': 1, '@experiments()': 2 },
      2,
    ],
    ['the chosen value isn’t resolved again', { '@tags(vip)': { '@default': 1 } }, { '@default': 1 }],
    [
      'a record with a key that isn’t a condition stays as it is',
      { '@default': 1, plain: 2 },
      { '@default': 1, plain: 2 },
    ],
    ['values in lists aren’t resolved', [{ '@default': 1 }], [{ '@default': 1 }]],
    ['an empty record becomes undefined', {}, undefined],
  ])('follows this rule: %s', (_rule, value, expected) => {
    expect(processConfig({ outer: { value } }, ann)).toEqual({ outer: { value: expected } })
  })
})

describe('settings from the server', () => {
  it('can replace a conditional value', () => {
    const config = new Config()
    config.update({ features: { newStarsEnabled: true, perfectMatchEnabled: { '@tags(vip)': true } } })
    expect(config.config.features).toMatchObject({ newStarsEnabled: true, perfectMatchEnabled: false })

    config.applyTags(['vip'], [])
    expect(config.config.features).toMatchObject({ newStarsEnabled: true, perfectMatchEnabled: true })
  })

  it('don’t remove other settings', () => {
    const config = new Config()
    config.update({ charitySkinIdParts: ['golden'], logger: { 'min-log-level': 3 } })
    config.update({ logger: { 'track-dislike': false } })

    expect(config.config.charitySkinIdParts).toEqual(['golden', 'rainbowy', 'rainbow-glance', 'prideful-twinkles'])
    expect(config.config.logger).toEqual({ 'min-log-level': 3, 'track-dislike': false })
    expect(new Config().config.logger['min-log-level']).toBe(1)
  })

  it('can’t change the prototype of JavaScript objects', () => {
    new Config().update(JSON.parse('{"__proto__":{"isOwned":true},"features":{"__proto__":{"isOwned":true}}}'))

    expect({}).not.toHaveProperty('isOwned')
  })

  it('depend on the user’s current tags', () => {
    const config = new Config()
    const user = { tags: [] as string[], experimentTags: [] as string[] }
    config.start(user)
    user.experimentTags = ['ideal.match']
    config.update({})

    expect(config.paramWithPath('features.perfectMatchEnabled')).toBe(true)
  })
})

it('emits the value of a setting only when it has changed', () => {
  const config = new Config()
  const seen: unknown[] = []
  config.paramWithPath$('networkTimeout').subscribe((value) => seen.push(value))

  config.update({ 'notifications-screen-time-diff': 1 })
  config.update({ networkTimeout: 20 })

  expect(seen).toEqual([15_000, 20])
})

it('returns undefined for a setting that doesn’t exist', () => {
  const config = new Config()
  config.update({ customerSupport: null })

  expect(config.paramWithPath('customerSupport.id')).toBeUndefined()
  // @ts-expect-error a misspelt path doesn't compile
  expect(config.paramWithPath('features.show-logut')).toBeUndefined()
})
