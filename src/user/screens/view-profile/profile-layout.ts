import { platformName } from '@/platform/device/platform-name'
import { hasNotch, scaleSize, topInset } from '@/resources/theme'

const isIos = platformName() === 'ios'

/** What stands still while the lower part is scrolled: it only gets smaller, and moves up. */
export const topContainerOffset = topInset + scaleSize(65)
export const topContainerPadding = scaleSize(22)
export const topContainerHeight = scaleSize(290)
export const topContainerTranslateY = scaleSize(50)
export const totemTranslateY = scaleSize(100)

/** Below a high status bar, too. */
export const profileTabsTop =
  topContainerHeight + (isIos ? topContainerOffset : Math.max(topContainerOffset, scaleSize(90)))

const lift = () => {
  if (!isIos) return topContainerHeight / 2 - scaleSize(1)
  return hasNotch ? topContainerHeight / 2 - 11 : topContainerHeight / 2 + scaleSize(3)
}
/** How far the content has to be scrolled until the upper part is as small as it gets. */
export const scrollViewContainerPaddingTop = lift()
