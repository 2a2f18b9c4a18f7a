import { hosts, withHttpScheme } from '@/core/hosts'
import { pageOrigin } from '@/platform/links'
import { AppRoutes, ContactRoutes, RootRoutes, ShopRoutes, SwipesRoutes } from '../routes'

interface LinkPath {
  route: string
  /** The parameter that the path's second part becomes. */
  id?: string
}

/** The addresses of screens. What has an id stands as "people/42". */
const linkPaths: Record<string, LinkPath | undefined> = {
  shop: { route: ShopRoutes.Shop },
  match: { route: SwipesRoutes.MatchCongratulationsDeeplinkModal, id: 'attendeeId' },
  idealmatch: { route: SwipesRoutes.PerfectMatchModal, id: 'attendeeId' },
  favorites: { route: ContactRoutes.Contacts },
  likes: { route: ContactRoutes.Likes },
  totem: { route: AppRoutes.TotemTab },
  dialogs: { route: RootRoutes.Chat, id: 'userId' },
  newstars: { route: RootRoutes.NewStars },
  groupmessages: { route: RootRoutes.GroupChat, id: 'groupId' },
  reshuffle: { route: RootRoutes.ReshuffleModal, id: 'groupId' },
  people: { route: RootRoutes.Profile, id: 'userId' },
  boost_ended: { route: RootRoutes.BuyPower },
}

export const isUserId = (text: string) => /^\d+$/.test(text)
const isGroupId = (text: string) => /^[\da-z]+$/i.test(text)

export const APP_SCHEME = 'quentra://'
/** Where shared links lead to. */
export const APP_DOMAIN = pageOrigin() ?? withHttpScheme(hosts().web)
const prefixes = [APP_SCHEME, `${APP_DOMAIN}/`, `${APP_DOMAIN.replace('://www.', '://')}/`]

/** The screen that an address names; ids come from strangers, so only well-formed ones count. */
export const targetOfLink = (url: string) => {
  const prefix = prefixes.find((start) => url.startsWith(start))
  if (!prefix) return
  const [path = ''] = url.slice(prefix.length).split(/[?#]/)
  const [name = '', value = '', ...rest] = path.split('/').filter(Boolean)
  const target = Object.hasOwn(linkPaths, name) ? linkPaths[name] : undefined
  if (!target || rest.length > 0) return
  if (!target.id) return value ? undefined : { route: target.route }
  const isId = target.id === 'groupId' ? isGroupId : isUserId
  return isId(value) ? { route: target.route, params: { [target.id]: value } } : undefined
}
