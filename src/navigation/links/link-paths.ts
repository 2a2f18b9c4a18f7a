import { PurchaseType } from '@/core/enums'
import { addHttpScheme, getServiceHosts } from '@/core/hosts'
import { getPageOrigin } from '@/platform/sharing/links'
import type { Destination } from '../route-params'
import { AppRoutes, ContactRoutes, RootRoutes, ShopRoutes, SwipesRoutes } from '../routes'
import type { LinkPathPrefix } from './link-path-prefixes'

/** The screens whose links contain no id, as in "likes". */
const screens: ReadonlyMap<string, Destination> = new Map<LinkPathPrefix, Destination>([
  ['shop', [ShopRoutes.Shop]],
  ['favorites', [ContactRoutes.Contacts]],
  ['likes', [ContactRoutes.Likes]],
  ['totem', [AppRoutes.TotemTab]],
  ['newstars', [RootRoutes.NewStars]],
  ['boost_ended', [RootRoutes.BuyPower, { type: PurchaseType.Boost }]],
])

type ScreenOf = (id: string) => Destination

/** The screens whose links contain a person's id, as in "people/42". */
const peoplesScreens: ReadonlyMap<string, ScreenOf> = new Map<LinkPathPrefix, ScreenOf>([
  ['match', (attendeeId) => [SwipesRoutes.MatchCongratulationsDeeplinkModal, { attendeeId }]],
  ['idealmatch', (attendeeId) => [RootRoutes.PerfectMatchModal, { attendeeId }]],
  ['dialogs', (userId) => [RootRoutes.Chat, { userId }]],
  ['people', (userId) => [RootRoutes.Profile, { userId }]],
])

/** The screens whose links contain a group's id, as in "groupmessages/5f0c2b". */
const groupsScreens: ReadonlyMap<string, ScreenOf> = new Map<LinkPathPrefix, ScreenOf>([
  ['groupmessages', (groupId) => [RootRoutes.GroupChat, { groupId }]],
  ['reshuffle', (groupId) => [RootRoutes.ReshuffleModal, { groupId }]],
])

export const isUserId = (text: string) => /^\d+$/.test(text)
export const isGroupId = (text: string) => /^[\da-f]+$/i.test(text)

export const APP_SCHEME = 'quentra://'
/** The origin of the links that people share. */
export const APP_DOMAIN = getPageOrigin() ?? addHttpScheme(getServiceHosts().web)
const prefixes = [APP_SCHEME, `${APP_DOMAIN}/`, `${APP_DOMAIN.replace('://www.', '://')}/`]

/** The part of a URL after the scheme or host. Undefined if the URL doesn't belong to the application. */
export const getLinkPath = (url: string) => {
  const prefix = prefixes.find((start) => url.startsWith(start))
  return prefix && url.slice(prefix.length)
}

/** Whether the URL leads to a screen of the application. */
export const isApplicationLink = (url: string) =>
  getLinkDestination(url) !== undefined || /^\?(userId|groupId)=/.test(getLinkPath(url) ?? '')

/** Returns the screen that a URL opens. Undefined if there is no such screen, or if the id in the URL is invalid. */
export const getLinkDestination = (url: string): Destination | undefined => {
  const [path = ''] = getLinkPath(url)?.split(/[?#]/) ?? []
  const [name = '', id, ...rest] = path.split('/').filter(Boolean)
  if (rest.length > 0) return
  if (id === undefined) return screens.get(name)
  const screenOf = (isUserId(id) && peoplesScreens.get(name)) || (isGroupId(id) && groupsScreens.get(name))
  return screenOf ? screenOf(id) : undefined
}
