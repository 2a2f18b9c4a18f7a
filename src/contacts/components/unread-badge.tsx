import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilySemibold, colors, palette, scaleSize } from '@/resources/theme'

interface UnreadBadgeProps {
  unreadCount: number
  /** A higher count reads "99+". */
  maxValue?: number
  containerStyle?: StyleProp<ViewStyle>
  /** Of the number, where the badge has another ground than its own green. */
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
