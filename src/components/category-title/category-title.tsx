import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilySemibold, scaleSize, smallCapitalsStyle } from '@/resources/theme'

interface CategoryTitleProps {
  title: string
  color: string
  /** The style of the view around the title, for example its position. */
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** The title of a section, in large, pale letters behind the section's content. */
export const CategoryTitle = ({ title, color, containerStyle, textStyle }: CategoryTitleProps) => (
  <View pointerEvents="none" style={containerStyle}>
    <Text role="heading" numberOfLines={1} style={[styles.text, textStyle, { color }]}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  text: {
    ...smallCapitalsStyle(scaleSize(53)),
    fontFamily: brandFontFamilySemibold,
    lineHeight: scaleSize(63),
    opacity: 0.5,
  },
})
