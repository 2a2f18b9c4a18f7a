import { platformName } from '@/platform/device/platform-name'
import { hasNotch, scaleSize, topInset } from '@/resources/theme'

const isIos = platformName() === 'ios'

/** The sizes of a profile's upper part. It shrinks and moves up while the user scrolls the lower part. */
export const topContainerOffset = topInset + scaleSize(65)
export const topContainerPadding = scaleSize(22)
export const topContainerHeight = scaleSize(290)
export const topContainerTranslateY = scaleSize(50)
export const totemTranslateY = scaleSize(100)

/** The distance of the tabs from the upper edge of the screen, before the user scrolls. */
export const profileTabsTop =
  topContainerHeight + (isIos ? topContainerOffset : Math.max(topContainerOffset, scaleSize(90)))

const lift = () => {
  if (!isIos) return topContainerHeight / 2 - scaleSize(1)
  return hasNotch ? topContainerHeight / 2 - 11 : topContainerHeight / 2 + scaleSize(3)
}
/** After this scroll distance, the upper part of a profile has its smallest size. */
export const scrollViewContainerPaddingTop = lift()
