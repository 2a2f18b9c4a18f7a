import { expect, it } from 'vitest'
import { APP_DOMAIN, targetOfLink } from './link-paths'

it.each([
  ['quentra://people/42', { route: 'Profile', params: { userId: '42' } }],
  [`${APP_DOMAIN}/dialogs/7?from=mail`, { route: 'Chat', params: { userId: '7' } }],
  [`${APP_DOMAIN.replace('www.', '')}/likes`, { route: 'Likes' }],
  ['quentra://groupmessages/5f0c2b', { route: 'GroupChat', params: { groupId: '5f0c2b' } }],
  ['quentra://match/42/', { route: 'MatchCongratulationsDeeplinkModal', params: { attendeeId: '42' } }],
  ['quentra://boost_ended', { route: 'BuyPower' }],
  ['quentra://people/4a', undefined],
  ['quentra://people', undefined],
  ['quentra://people/42/photos', undefined],
  ['quentra://groupmessages/..%2Fusers', undefined],
  ['quentra://constructor', undefined],
  [`${APP_DOMAIN}.example.com/people/42`, undefined],
  ['https://example.com/people/42', undefined],
])('%s', (url, target) => expect(targetOfLink(url)).toEqual(target))
