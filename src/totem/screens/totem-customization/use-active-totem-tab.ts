import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { TabTitle } from '@/core/enums'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'

export type TotemTab = TabTitle.Treats | TabTitle.Outfits

const tabOf = (title?: TabTitle): TotemTab => (title === TabTitle.Outfits ? title : TabTitle.Treats)

/** The open tab of the totem's screen. Other screens can open a tab with the route parameter `activeTab`. */
export const useActiveTotemTab = () => {
  const navigation = useStackNavigation<'TotemCustomization'>()
  const { activeTab: wanted } = useParams<'TotemCustomization'>()
  const [activeTab, setActiveTab] = useState(tabOf(wanted))

  useFocusEffect(
    useCallback(() => {
      if (!wanted) return
      setActiveTab(tabOf(wanted))
      navigation.setParams({ activeTab: undefined })
    }, [wanted, navigation]),
  )

  return { activeTab, setActiveTab }
}
