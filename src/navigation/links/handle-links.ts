import { firstValueFrom, map, race, timer } from 'rxjs'
import { getRestartDetails } from '@/core/restart-details'
import { getLaunchUrl, onUrlOpened } from '@/platform/sharing/links'
import { openFromOutside } from '../navigation-block'
import { RootRoutes } from '../routes'
import { createLaunchLinkHandler } from './create-launch-link-handler'
import { openLink } from './open-link'

/** In ms. How long to wait for the URL that has launched the application. If it arrives later, it isn't opened. */
const LAUNCH_URL_LIMIT = 150

const openLaunchUrl = createLaunchLinkHandler(async () => {
  const tooLate$ = timer(LAUNCH_URL_LIMIT).pipe(map(() => null))
  const url = await firstValueFrom(race(getLaunchUrl(), tooLate$))
  if (url) await openLink(url)
})

/** Opens the chat that was focused before the application restarted itself, such as for an unfolded phone. */
const reopenChat = () => {
  const { userId, groupId } = getRestartDetails().chat ?? {}
  delete getRestartDetails().chat // otherwise the chat would open again after a sign-in or sign-out
  if (userId) openFromOutside(RootRoutes.Chat, { userId })
  if (groupId) openFromOutside(RootRoutes.GroupChat, { groupId })
}

/** Opens the links that the application receives. Returns a function that stops this. */
export const handleLinks = () => {
  openLaunchUrl()
  reopenChat()
  return onUrlOpened((url) => void openLink(url))
}
