import { launchUrl, onUrl } from '@/platform/links'
import { once } from './once'
import { openLink } from './open-link'

const LAUNCH_URL_LIMIT = 150

const openLaunchUrl = once(async () => {
  const tooLate = new Promise<null>((resolve) => setTimeout(resolve, LAUNCH_URL_LIMIT, null))
  const url = await Promise.race([launchUrl(), tooLate])
  if (url) await openLink(url)
})

/** Opens the addresses that the platform delivers, until the returned function is called. */
export const startLinks = () => {
  openLaunchUrl()
  return onUrl((url) => void openLink(url))
}
