import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native'
import { Text } from '@/components/text/text'
import { colors } from '@/resources/theme'

export const WHEEL_ROW_HEIGHT = 40
/** In ms. After this time without scrolling, the wheel has stopped. */
const REST = 120

interface DateWheelProps {
  label: string
  items: readonly string[]
  index: number
  onChange: (index: number) => void
  /** Called with true when the wheel starts to turn, and with false when it has stopped. */
  onTurning: (isTurning: boolean) => void
}

/** A column of items to scroll, for instance all months. It always stops at one item. */
export const DateWheel = ({ label, items, index, onChange, onTurning }: DateWheelProps) => {
  const list = useRef<ScrollViewInstance>(null)
  const offset = useRef<number>(undefined)
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [rests, setRests] = useState(0)
  const goTo = (item: number, animated: boolean) => list.current?.scrollTo({ y: item * WHEEL_ROW_HEIGHT, animated })

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a stop, the wheel scrolls to the chosen item, even if the item is the same as before
  useEffect(() => {
    if (offset.current !== undefined && Math.round(offset.current / WHEEL_ROW_HEIGHT) !== index) goTo(index, true)
  }, [index, rests])
  useEffect(() => () => clearTimeout(resting.current), [])

  const settle = () => {
    const item = Math.min(items.length - 1, Math.max(0, Math.round((offset.current ?? 0) / WHEEL_ROW_HEIGHT)))
    if (item === index) return
    onChange(item)
    setRests((times) => times + 1)
  }
  /** The newest version of `settle`. The timer needs it, because another wheel may have changed the date. */
  const newest = useRef(settle)
  useLayoutEffect(() => {
    newest.current = settle
  })
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
    if (resting.current) clearTimeout(resting.current)
    else onTurning(true)
    resting.current = setTimeout(() => {
      resting.current = undefined
      newest.current()
      onTurning(false)
    }, REST)
  }

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuetext={items[index]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        const item = index + (actionName === 'increment' ? 1 : -1)
        if (items[item]) onChange(item)
      }}
      style={styles.wheel}
    >
      <ScrollView
        ref={list}
        importantForAccessibility="no-hide-descendants" // Android's screen readers treat the wheel as a single element
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={WHEEL_ROW_HEIGHT}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={() => offset.current === undefined && goTo(index, false)}
        onScroll={onScroll}
        contentContainerStyle={styles.content}
      >
        {items.map((item, place) => (
          <Text key={item} onPress={() => goTo(place, true)} style={[styles.item, place === index && styles.chosen]}>
            {item}
          </Text>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  content: { paddingVertical: 2 * WHEEL_ROW_HEIGHT },
  item: {
    color: colors.secondaryText,
    fontSize: 19,
    height: WHEEL_ROW_HEIGHT,
    lineHeight: WHEEL_ROW_HEIGHT,
    textAlign: 'center',
  },
  chosen: { color: colors.text },
})
