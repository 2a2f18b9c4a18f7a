import { useState } from 'react'
import { FlatList, Image, ScrollView, StyleSheet } from 'react-native'
import { CategoryTitle } from '@/components/category-title/category-title'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, deviceHeight, deviceWidth, scaleSize, screenColors, smallCapitalsStyle } from '@/resources/theme'
import { useLeavesPackages } from '@/shop/hooks/offers'
import { usePurchase } from '@/shop/hooks/use-purchase'
import { ListItemsSeparator } from '../../components/list-items-separator'
import { BuyLeavesStatusModal } from './buy-leaves-status-modal'
import { type LeavesPackage, LeavesPackageCard } from './leaves-package-card'

/** The wallet screen. Here the user pays with coins to get leaves, the currency for treats. */
export const CoinsAndLeavesScreen = () => {
  const leavesPackages = useLeavesPackages()
  const { isOpen, outcome, buy, forget } = usePurchase()
  const [chosenId, setChosenId] = useState('')

  const buyPackage = ({ id, price }: LeavesPackage) => {
    setChosenId(id)
    buy([{ id, count: 1 }], price)
  }

  return (
    <EarlyPressGuard style={styles.screen}>
      <Image source={images.coins} resizeMode="contain" style={styles.coins} />
      <ScrollView>
        <CategoryTitle
          title={strings.leaves}
          color={screenColors.salem}
          containerStyle={styles.heading}
          textStyle={styles.headingText}
        />
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={leavesPackages}
          keyExtractor={({ id }) => id}
          ItemSeparatorComponent={ListItemsSeparator}
          contentContainerStyle={styles.packages}
          renderItem={({ item }) => (
            <LeavesPackageCard
              leavesPackage={item}
              disabled={isOpen}
              loading={isOpen && item.id === chosenId}
              onPress={buyPackage}
            />
          )}
        />
      </ScrollView>
      {outcome && <BuyLeavesStatusModal purchaseState={outcome} onClose={forget} />}
    </EarlyPressGuard>
  )
}

/** Whether the screen is short. If so, the picture of the coins is lower, so that the packages have enough space. */
const isLow = deviceHeight < 760

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  coins: {
    bottom: (isLow ? -0.25 : -0.06) * deviceWidth,
    height: (1.7 * deviceWidth) / 1.69,
    left: -0.35 * deviceWidth,
    pointerEvents: 'none',
    position: 'absolute',
    width: 1.7 * deviceWidth,
  },
  heading: { left: scaleSize(15), position: 'absolute', top: 0 },
  headingText: { ...smallCapitalsStyle(scaleSize(100)), lineHeight: scaleSize(119) },
  packages: { paddingBottom: scaleSize(20), paddingHorizontal: scaleSize(15), paddingTop: scaleSize(90) },
})
