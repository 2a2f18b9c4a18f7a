import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { ListBottomGradient } from '@/components/list-fade/list-bottom-gradient'
import { TabTitle } from '@/core/enums'
import { palette, scaleSize, scaleSizeByHeight, screenColors, topInset } from '@/resources/theme'
import { BuyCustomizationModal } from '../../components/buy-customization-modal/buy-customization-modal'
import { CoinsAndLeavesCounter } from '../../components/coins-and-leaves-counter'
import { useFetchShopData } from '../../components/use-fetch-shop-data'
import { AllItemsList } from './all-items-list'
import { OutfitsTab } from './outfits-tab'
import { PowersList } from './powers-list'
import { TabWrapper } from './tab-wrapper'
import { TreatsList } from './treats-list'

const lists = {
  [TabTitle.All]: <AllItemsList />,
  [TabTitle.Treats]: <TreatsList />,
  [TabTitle.Outfits]: <OutfitsTab />,
  [TabTitle.Powers]: <PowersList />,
}

/** The shop. It sells outfits, boosts, superlikes and invites for coins, and treats for leaves. */
export const ShopScreen = () => {
  useFetchShopData()

  return (
    <View style={styles.screen}>
      <LinearGradient colors={light} style={styles.light} />
      <View style={styles.header}>
        <CoinsAndLeavesCounter storeScreen />
      </View>
      <TabWrapper>{(tab) => lists[tab]}</TabWrapper>
      <ListBottomGradient />
      <BuyCustomizationModal />
    </View>
  )
}

const light = [screenColors.lilacLight, palette.athensGray] as const

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.athensGray, flex: 1 },
  light: { height: '14.5%', left: 0, position: 'absolute', right: 0, top: 0 },
  header: {
    height: scaleSizeByHeight(80) + topInset,
    paddingLeft: scaleSize(8), // as in `BlurredModal`, so that the balances don't move when a dialog opens
    paddingTop: scaleSize(11) + topInset,
  },
})
