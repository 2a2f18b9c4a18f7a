import { StyleSheet, View } from 'react-native'
import { TabTitle } from '@/core/enums'
import { colors, scaleSize, scaleSizeByHeight, topInset } from '@/resources/theme'
import { BuyCustomizationModal } from '../../components/buy-customization-modal/buy-customization-modal'
import { CoinsAndLeavesCounter } from '../../components/coins-and-leaves-counter'
import { AllItemsList } from './all-items-list'
import { OutfitsList } from './outfits-list'
import { PowersList } from './powers-list'
import { TabWrapper } from './tab-wrapper'
import { TreatsList } from './treats-list'
import { useFreshShop } from './use-fresh-shop'

const lists = {
  [TabTitle.All]: <AllItemsList />,
  [TabTitle.Treats]: <TreatsList />,
  [TabTitle.Outfits]: <OutfitsList />,
  [TabTitle.Powers]: <PowersList />,
}

/** Everything that is sold for coins and leaves. */
export const ShopScreen = () => {
  useFreshShop()

  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        <CoinsAndLeavesCounter storeScreen />
      </View>
      <TabWrapper>{(tab) => lists[tab]}</TabWrapper>
      <BuyCustomizationModal />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  header: {
    height: scaleSizeByHeight(80) + topInset,
    paddingLeft: scaleSize(8), // where it also stands over what is being bought
    paddingTop: scaleSize(11) + topInset,
  },
})
