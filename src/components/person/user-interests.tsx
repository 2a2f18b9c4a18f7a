import { memo, useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { getInterestColor } from '@/core/utilities/user-colors'
import { useFadeOut } from '@/hooks/screen/use-fade-out'
import { platformName } from '@/platform/device/platform-name'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, deviceWidth, scaleSize } from '@/resources/theme'

interface UserInterestItemProps {
  /** The id of the person. It determines the colours of the interests. */
  userId: string
  interest: string
  index: number
}

export const UserInterestItem = memo(({ userId, interest, index }: UserInterestItemProps) => (
  <View style={[styles.chip, { backgroundColor: getInterestColor(userId, index) ?? colors.brandGround }]}>
    <Text style={styles.text}>{interest}</Text>
  </View>
))

interface UserInterestsProps {
  attendeeId?: string
  interests: readonly string[]
  oneRow?: boolean
  /** Whether the rows scroll a little at first, to show that there are more interests. */
  autoScrollEnabled?: boolean
  isPerfectMatch?: boolean
}

const hasFades = platformName() === 'ios'

/** A person's interests, in rows that scroll sideways. */
export const UserInterests = memo((props: UserInterestsProps) => {
  const { attendeeId = '', interests, oneRow = false, autoScrollEnabled = true, isPerfectMatch = false } = props
  const strip = useRef<ScrollViewInstance>(null)
  const [maxWidth, setMaxWidth] = useState<number>()
  const fadeOut = useFadeOut()
  const chips = isPerfectMatch ? [...interests, strings['perfect-match'].toLowerCase()] : interests

  /**
   * Finds the width at which the interests fit into one or two rows. For this, all interests are first rendered in one
   * line.
   */
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    setMaxWidth((known) => {
      if (!known) return Math.max(deviceWidth, oneRow ? width * 1.2 : width / 1.8)
      return height > 2 * ROW_HEIGHT + 1 ? known * 1.1 : known
    })
  }
  useEffect(() => {
    if (!autoScrollEnabled || !maxWidth) return
    // Scrolls no further than to the middle, so that the first words of short rows stay visible.
    const middle = (maxWidth - deviceWidth) / 2
    strip.current?.scrollTo({ x: Math.min(maxWidth / (oneRow ? 2 : 4), middle) })
  }, [autoScrollEnabled, maxWidth, oneRow])

  return (
    <Animated.View {...(hasFades && { entering: FadeIn, exiting: fadeOut })}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        <View onLayout={measure} style={[styles.rows, maxWidth ? { maxWidth } : styles.unmeasured]}>
          {chips.map((interest, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same text may be in the list twice
            <UserInterestItem key={`${interest}${index}`} userId={attendeeId} interest={interest} index={index} />
          ))}
        </View>
      </ScrollView>
    </Animated.View>
  )
})

const ROW_HEIGHT = scaleSize(17) + 2 * scaleSize(5) + scaleSize(10)

const styles = StyleSheet.create({
  strip: { flexGrow: 0 }, // keeps phones from making the scroll view higher than its rows
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', minWidth: deviceWidth },
  unmeasured: { opacity: 0 },
  chip: {
    borderRadius: scaleSize(8),
    marginBottom: scaleSize(10),
    marginHorizontal: scaleSize(5),
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(5),
  },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(14),
    lineHeight: scaleSize(17),
  },
})
