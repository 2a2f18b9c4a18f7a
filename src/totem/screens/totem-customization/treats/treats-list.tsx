import { memo, type ReactNode, useRef } from 'react'
import { type ScrollViewInstance, StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { CategoryColor } from '@/components/category-title/category-color'
import { CategoryTitle } from '@/components/category-title/category-title'
import { DoublePressGuard } from '@/components/touch/double-press-guard'
import { context } from '@/context'
import { TabTitle, TreatCategory } from '@/core/enums'
import { fillArrayWithUndefined } from '@/core/utilities/lists'
import { useConsumables } from '@/hooks'
import { goToShop } from '@/navigation/navigator'
import { useHorizontalScrollPosition } from '@/platform/lists/horizontal-scroll-position'
import { scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { ElementCard } from './element-card'
import { EmptyElementCard } from './empty-element-card'
import type { useTotemFeeding } from './use-totem-feeding'

type TreatsListProps = Pick<ReturnType<typeof useTotemFeeding>, 'counts' | 'feed'>

const categories = [TreatCategory.Food, TreatCategory.Fun, TreatCategory.Convo]
const LEAST_SLOTS = 3

/** Shows a row for each need of the totem, with the user's treats and empty cards. */
export const TreatsList = memo(({ counts, feed }: TreatsListProps) => {
  const { consumablesByCategory } = useConsumables()
  const isKnown = consumablesByCategory !== undefined

  return categories.map((category) => {
    const owned = consumablesByCategory?.[category] ?? []
    const slots = fillArrayWithUndefined(owned, Math.max(LEAST_SLOTS, owned.length + 1))
    return (
      <DoublePressGuard key={category} style={styles.section}>
        <CategoryTitle title={category} color={CategoryColor[category]} containerStyle={styles.title} />
        <Row>
          {slots.map((treat, slot) =>
            treat ? (
              <ElementCard key={treat.id} item={treat} count={counts[treat.id] ?? treat.count} onPress={feed} />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: empty slots are all the same
              <EmptyElementCard key={`empty_${slot}`} isKnown={isKnown} onPress={navigateToShop} />
            ),
          )}
        </Row>
      </DoublePressGuard>
    )
  })
})

const Row = ({ children }: { children: ReactNode }) => {
  const list = useRef<ScrollViewInstance>(null)
  const { scrollX: _, ...following } = useHorizontalScrollPosition(list)

  return (
    <Animated.ScrollView
      ref={list as never}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      {...following}
      style={styles.row}
      contentContainerStyle={styles.cards}
    >
      {children}
    </Animated.ScrollView>
  )
}

const navigateToShop = () => {
  context.shop.actions.setActiveTab(TabTitle.Treats)
  goToShop()
}

const styles = StyleSheet.create({
  section: { height: scaleSize(175) },
  title: { left: scaleSize(20), position: 'absolute', top: -scaleSize(8) },
  row: { flexGrow: 0, marginTop: scaleSizeByHeight(30) },
  cards: { gap: scaleSize(12), paddingHorizontal: scaleSize(15), paddingTop: scaleSizeByHeight(20) },
})
