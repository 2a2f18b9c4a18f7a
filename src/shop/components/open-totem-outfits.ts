import { context } from '@/context'
import { TabTitle, type TotemCustomizationTabs } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { TotemRoutes } from '@/navigation/routes'

/** Leads to the totem, which can put on what is owned. */
export const openTotemOutfits = (tabName?: TotemCustomizationTabs) => {
  if (tabName) context.currentUser.actions.setActiveOutfitsTab({ tabName, tabItemIndex: 0 })
  Navigator.navigate(TotemRoutes.TotemCustomization, { activeTab: TabTitle.Outfits })
}
