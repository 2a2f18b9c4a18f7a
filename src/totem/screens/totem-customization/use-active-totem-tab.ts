import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { TabTitle } from '@/core/enums'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'

export type TotemTab = TabTitle.Treats | TabTitle.Outfits

const tabOf = (title?: TabTitle): TotemTab => (title === TabTitle.Outfits ? title : TabTitle.Treats)

/** The open part of the list. Other screens may ask for one; it opens once. */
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
