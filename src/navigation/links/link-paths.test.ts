import { expect, it } from 'vitest'
import { linkPathPrefixes } from './link-path-prefixes'
import { APP_DOMAIN, getLinkDestination } from './link-paths'

it.each([
  ['quentra://people/42', ['Profile', { userId: '42' }]],
  [`${APP_DOMAIN}/dialogs/7?from=mail`, ['Chat', { userId: '7' }]],
  [`${APP_DOMAIN.replace('www.', '')}/likes`, ['Likes']],
  ['quentra://groupmessages/5f0c2b', ['GroupChat', { groupId: '5f0c2b' }]],
  ['quentra://match/42/', ['MatchCongratulationsDeeplinkModal', { attendeeId: '42' }]],
  ['quentra://boost_ended', ['BuyPower', { type: 'boost' }]],
  ['quentra://people/4a', undefined],
  ['quentra://people', undefined],
  ['quentra://people/42/photos', undefined],
  ['quentra://groupmessages/..%2Fusers', undefined],
  ['quentra://groupmessages/constructor', undefined],
  ['quentra://constructor', undefined],
  [`${APP_DOMAIN}.example.com/people/42`, undefined],
  ['https://example.com/people/42', undefined],
])('finds the screen for the link %s, or undefined if the link is invalid', (url, destination) =>
  expect(getLinkDestination(url)).toEqual(destination),
)

it.each(linkPathPrefixes)('a link that begins with “%s” leads to a screen', (name) =>
  expect(getLinkDestination(`quentra://${name}`) ?? getLinkDestination(`quentra://${name}/42`)).toBeDefined(),
)
