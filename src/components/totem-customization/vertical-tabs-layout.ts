import { TotemCustomizationTabs } from '@/core/enums'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize, scaleSizeByHeight } from '@/resources/theme'

const { SkinTones, Eyes, Accessories, Skins, Rooms } = TotemCustomizationTabs
const icons = images.TotemCustomizationTabsIcon

/** The tabs of the outfits, from top to bottom. */
export const customizationTabs = [
  { title: SkinTones, label: strings['skin-tones'], iconSrc: icons.leather, activeIconSrc: icons.leatherActive },
  { title: Eyes, label: strings.eyes, iconSrc: icons.eyes, activeIconSrc: icons.eyesActive },
  {
    title: Accessories,
    label: strings.accessories,
    iconSrc: icons.accessories,
    activeIconSrc: icons.accessoriesActive,
  },
  { title: Skins, label: strings['ready-made-looks'], iconSrc: icons.outfits, activeIconSrc: icons.outfitsActive },
  { title: Rooms, label: strings.rooms, iconSrc: icons.rooms, activeIconSrc: icons.roomsActive },
]

export const getTabLabel = (tab: TotemCustomizationTabs) =>
  customizationTabs.find(({ title }) => title === tab)?.label ?? ''

export const tabImageSize = scaleSizeByHeight(45)
const tabContainerMarginVertical = scaleSizeByHeight(6)
const tabContainerMarginVerticalEyes = scaleSizeByHeight(3)
export const horizontalTabMargin = scaleSize(8)
export const tabIndicatorHeight = scaleSizeByHeight(34)
export const totemCustomizationVerticalTabsWidth = scaleSize(16) + tabImageSize + 2 * horizontalTabMargin
/** In the shop, the 3D scene begins this far to the left of the screen, so that the tabs don't cover the totem. */
export const totemCustomizationTabsOffset = 1.2 * totemCustomizationVerticalTabsWidth

export const getVerticalTabMargin = (tab: TotemCustomizationTabs) =>
  tab === Eyes ? tabContainerMarginVerticalEyes : tabContainerMarginVertical

const heightOf = (tab: TotemCustomizationTabs) => tabImageSize + 2 * getVerticalTabMargin(tab)

/** Returns the position of the indicator's upper edge. The indicator is beside the middle of the tab's icon. */
export const getTabIndicatorTop = (tab: TotemCustomizationTabs) => {
  const above = customizationTabs.slice(
    0,
    customizationTabs.findIndex(({ title }) => title === tab),
  )
  const top = above.reduce((sum, { title }) => sum + heightOf(title), 0)
  return top + (heightOf(tab) - tabIndicatorHeight) / 2
}
