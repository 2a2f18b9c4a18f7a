import {
  combineLatest,
  defer,
  filter,
  first,
  type ObservableInput,
  Subscription,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs'
import { api } from '@/api/rest'
import { launchContext } from '@/context/launch-context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { errorForLog } from '@/core/errors'
import { importWithRetries } from '@/core/load-code'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { signedOut$ } from '@/models/auth/auth-news'
import { isUserRestricted } from '@/models/current-user/is-user-restricted'
import { getLaunchUrl, onUrlOpened } from '@/platform/sharing/links'
import { isNavigationAllowed, openFromOutside } from '../navigation-block'
import { Navigator } from '../navigator'
import type { Destination } from '../route-params'
import { RootRoutes, SwipesRoutes } from '../routes'
import { createLaunchLinkHandler } from './create-launch-link-handler'
import { getLinkPath, isGroupId, isUserId } from './link-paths'
import { USER_PROFILE_QUERY_PREFIX } from './profile-link'

const QUIET_TIME = 500
const service = LoggerServices.DynamicLinks

/** Removes the query of a URL, because it may contain a secret. */
const forLog = (url?: string | null) => url?.replace(/\?.*/s, '')

const profileOf = async (userId: string): Promise<Destination | undefined> => {
  try {
    if (await api.user(userId).get()) return [RootRoutes.Profile, { userId }]
  } catch (error) {
    Logger.error({ service, message: LoggerMessages.DynamicLinksGetUserError, payload: { error: errorForLog(error) } })
    return [SwipesRoutes.Swipes]
  }
}

const sessionEnded$ = signedOut$.pipe(filter(({ userId }) => userId !== ''))

/**
 * Opens the target of a link as soon as a user is signed in. The link is dropped if a screen blocks navigation, or if
 * the user signs out before.
 */
const whenSignedIn = <Found>(find: () => ObservableInput<Found>, open: (found: Found) => void) => {
  combineLatest([Navigator.navigatorReady$, launchContext.auth.selectors.userId$])
    .pipe(
      first(([isReady, currentUserId]) => isReady && currentUserId !== ''),
      filter(isNavigationAllowed),
      switchMap(find),
      takeUntil(sessionEnded$),
    )
    .subscribe(open)
}

/**
 * Emits if the user may join groups, or else only completes. Waits until it is known whether they have to verify their
 * photo.
 */
const mayJoin$ = defer(() =>
  launchContext.currentUser.selectors.user$.pipe(
    first(({ verification }) => verification !== undefined),
    filter((user) => !isUserRestricted(user)),
  ),
)

/** Returns the value of a query parameter. Undefined unless the URL contains this parameter exactly once. */
const idIn = (url: string, name: string) => {
  const [id, ...more] = new URL(url).searchParams.getAll(name)
  return more.length === 0 ? id : undefined
}

const handleUserLink = (url: string) => {
  const userId = idIn(url, 'userId')
  if (userId && isUserId(userId)) {
    return whenSignedIn(
      () => profileOf(userId),
      (destination) => destination && openFromOutside(...destination),
    )
  }
  const payload = { url: forLog(url) }
  Logger.error({ service, message: LoggerMessages.DynamicLinksGoToQueryParseError, payload })
}

const handleGroupLink = (url: string, isForeground: boolean) => {
  const groupId = idIn(url, 'groupId')
  if (!groupId || !isGroupId(groupId)) {
    const payload = { url: forLog(url) }
    Logger.error({ service, message: LoggerMessages.DynamicLinksGoToUnhandledError, payload })
    return
  }
  const track = launchContext.auth.selectors.userId ? Annals.trackEvent : Annals.trackEventWithoutAuth
  const { DynamicLinkGroupAppOpenByLinkForeground, DynamicLinkGroupAppOpenByLink } = AnnalsEvents
  track(isForeground ? DynamicLinkGroupAppOpenByLinkForeground : DynamicLinkGroupAppOpenByLink, { url })
  whenSignedIn(
    () => mayJoin$.pipe(switchMap(() => importWithRetries(() => import('./open-group')))),
    ({ openGroup }) => void openGroup(groupId),
  )
}

const handleLink = (url: string, isForegroundDynamicLink: boolean) => {
  const payload = { step: 'handleDynamicLink', isForegroundDynamicLink, dynamicLink: forLog(url) }
  Logger.info({ service, message: LoggerMessages.DynamicLinksInfo, payload })
  const path = getLinkPath(url)
  if (path?.startsWith(USER_PROFILE_QUERY_PREFIX)) handleUserLink(url)
  if (path?.startsWith('?groupId=')) handleGroupLink(url, isForegroundDynamicLink)
}

let waiting = new Subscription()

/** Handles a link after a short pause. If more links arrive during the pause, only the newest link is handled. */
const handleWhenQuiet = (url: string, isForeground: boolean) => {
  waiting.unsubscribe()
  waiting = timer(QUIET_TIME)
    .pipe(takeUntil(sessionEnded$))
    .subscribe(() => handleLink(url, isForeground))
}

const handleLaunchLink = createLaunchLinkHandler(async () => {
  try {
    const url = await getLaunchUrl()
    const payload = { step: 'getInitialUrl', initialUrl: forLog(url) }
    Logger.info({ service, message: LoggerMessages.DynamicLinksInfo, payload })
    if (url) handleWhenQuiet(url, false)
  } catch (error) {
    const payload = { nesting: 'error nesting 2', error: errorForLog(error) }
    Logger.error({ service, message: LoggerMessages.DynamicLinksGetInitialLinkError, payload })
  }
})

/** Opens links to profiles and groups that people have shared. Returns a function that stops this. */
export const handleSharedLinks = () => {
  handleLaunchLink()
  return onUrlOpened((url) => handleWhenQuiet(url, true))
}
