import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilySemibold, colors, palette, scaleSize } from '@/resources/theme'

interface UnreadBadgeProps {
  unreadCount: number
  /** The highest number to show. If it is 99, larger numbers appear as "99+". */
  maxValue?: number
  containerStyle?: StyleProp<ViewStyle>
  /** The colour of the number. Needed if the badge isn't green. */
  color?: string
}

export const UnreadBadge = memo(({ unreadCount, maxValue = 99, containerStyle, color }: UnreadBadgeProps) => (
  <View style={[styles.badge, containerStyle]}>
    <Text numberOfLines={1} style={[styles.count, color !== undefined && { color }]}>
      {unreadCount > maxValue ? `${maxValue}+` : unreadCount}
    </Text>
  </View>
))

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: palette.screaminGreen,
    borderRadius: scaleSize(10),
    height: scaleSize(20),
    justifyContent: 'center',
    minWidth: scaleSize(20),
    paddingHorizontal: scaleSize(5),
  },
  count: {
    color: colors.text,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(12),
    lineHeight: scaleSize(16),
  },
})
