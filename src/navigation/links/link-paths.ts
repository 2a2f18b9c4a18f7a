import { PurchaseType } from '@/core/enums'
import { addHttpScheme, getServiceHosts } from '@/core/hosts'
import { getPageOrigin } from '@/platform/sharing/links'
import type { Destination } from '../route-params'
import { AppRoutes, ContactRoutes, RootRoutes, ShopRoutes, SwipesRoutes } from '../routes'
import type { LinkPathPrefix } from './link-path-prefixes'

/** The addresses of screens. */
const screens: ReadonlyMap<string, Destination> = new Map<LinkPathPrefix, Destination>([
  ['shop', [ShopRoutes.Shop]],
  ['favorites', [ContactRoutes.Contacts]],
  ['likes', [ContactRoutes.Likes]],
  ['totem', [AppRoutes.TotemTab]],
  ['newstars', [RootRoutes.NewStars]],
  ['boost_ended', [RootRoutes.BuyPower, { type: PurchaseType.Boost }]],
])

type ScreenOf = (id: string) => Destination

/** Those of one person, as "people/42". */
const peoplesScreens: ReadonlyMap<string, ScreenOf> = new Map<LinkPathPrefix, ScreenOf>([
  ['match', (attendeeId) => [SwipesRoutes.MatchCongratulationsDeeplinkModal, { attendeeId }]],
  ['idealmatch', (attendeeId) => [RootRoutes.PerfectMatchModal, { attendeeId }]],
  ['dialogs', (userId) => [RootRoutes.Chat, { userId }]],
  ['people', (userId) => [RootRoutes.Profile, { userId }]],
])

/** Those of one group, as "groupmessages/5f0c2b". */
const groupsScreens: ReadonlyMap<string, ScreenOf> = new Map<LinkPathPrefix, ScreenOf>([
  ['groupmessages', (groupId) => [RootRoutes.GroupChat, { groupId }]],
  ['reshuffle', (groupId) => [RootRoutes.ReshuffleModal, { groupId }]],
])

export const isUserId = (text: string) => /^\d+$/.test(text)
export const isGroupId = (text: string) => /^[\da-f]+$/i.test(text)

export const APP_SCHEME = 'quentra://'
/** Where shared links lead to. */
export const APP_DOMAIN = getPageOrigin() ?? addHttpScheme(getServiceHosts().web)
const prefixes = [APP_SCHEME, `${APP_DOMAIN}/`, `${APP_DOMAIN.replace('://www.', '://')}/`]

/** What follows the scheme or host in an address of ours. */
export const getLinkPath = (url: string) => {
  const prefix = prefixes.find((start) => url.startsWith(start))
  return prefix && url.slice(prefix.length)
}

/** Whether an address is one that the application opens itself, in place of a browser. */
export const isApplicationLink = (url: string) =>
  getLinkDestination(url) !== undefined || /^\?(userId|groupId)=/.test(getLinkPath(url) ?? '')

/** The screen that an address names; ids come from strangers, so only well-formed ones count. */
export const getLinkDestination = (url: string): Destination | undefined => {
  const [path = ''] = getLinkPath(url)?.split(/[?#]/) ?? []
  const [name = '', id, ...rest] = path.split('/').filter(Boolean)
  if (rest.length > 0) return
  if (id === undefined) return screens.get(name)
  const screenOf = (isUserId(id) && peoplesScreens.get(name)) || (isGroupId(id) && groupsScreens.get(name))
  return screenOf ? screenOf(id) : undefined
}
