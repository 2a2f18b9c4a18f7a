import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { getInterestColor } from '@/core/utilities/user-colors'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'

interface InterestItemProps {
  interest: string
  /** The position in the user's list of interests. The colour depends on it. */
  index: number
  userId: string
  /**
   * Returns the function to call when the user presses an interest. If `onPress` is undefined, the item isn't a button.
   */
  onPress?: (interest: string) => () => void
  disabled?: boolean
}

export const InterestItem = memo(({ interest, index, userId, onPress, disabled }: InterestItemProps) => {
  const style = [styles.item, { backgroundColor: getInterestColor(userId, index) ?? colors.brandGround }]
  const text = <Text style={styles.text}>{interest}</Text>

  return onPress ? (
    <Pressable
      role="button"
      aria-label={interest}
      disabled={disabled}
      onPress={onPress(interest)}
      style={({ pressed }) => [style, styles.pressable, pressed && styles.pressed]}
    >
      {text}
    </Pressable>
  ) : (
    <View style={style}>{text}</View>
  )
})

const styles = StyleSheet.create({
  item: {
    borderRadius: scaleSize(9),
    justifyContent: 'center',
    marginBottom: scaleSize(7),
    marginRight: scaleSize(10),
    maxWidth: '100%',
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(6),
  },
  pressable: { minHeight: 44 },
  pressed: { opacity: 0.6 },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(16),
    lineHeight: scaleSize(20),
  },
})
