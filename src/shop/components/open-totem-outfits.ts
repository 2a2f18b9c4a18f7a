import { context } from '@/context'
import { TabTitle, type TotemCustomizationTabs } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { TotemRoutes } from '@/navigation/routes'

/** Opens the totem's outfits, where the user can dress the totem in owned items. */
export const openTotemOutfits = (tabName?: TotemCustomizationTabs) => {
  if (tabName) context.currentUser.actions.setActiveOutfitsTab({ tabName, tabItemIndex: 0 })
  Navigator.navigate(TotemRoutes.TotemCustomization, { activeTab: TabTitle.Outfits })
}
