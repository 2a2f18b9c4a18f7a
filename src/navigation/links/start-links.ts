import { firstValueFrom, map, race, timer } from 'rxjs'
import { launchUrl, onUrl } from '@/platform/sharing/links'
import { once } from './once'
import { openLink } from './open-link'

const LAUNCH_URL_LIMIT = 150

const openLaunchUrl = once(async () => {
  const tooLate$ = timer(LAUNCH_URL_LIMIT).pipe(map(() => null))
  const url = await firstValueFrom(race(launchUrl(), tooLate$))
  if (url) await openLink(url)
})

/** Opens the addresses that the platform delivers, until the returned function is called. */
export const startLinks = () => {
  openLaunchUrl()
  return onUrl((url) => void openLink(url))
}
