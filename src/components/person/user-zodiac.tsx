import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { type Zodiac, ZodiacSigns } from '@/core/utilities/zodiac'
import { images } from '@/resources/images'
import { colors, scaleSize } from '@/resources/theme'
import { chipStyles } from './chip-styles'

export const UserZodiac = memo(({ zodiac }: { zodiac: Zodiac }) => (
  <View style={chipStyles.chip}>
    <Text style={[chipStyles.text, chipStyles.capitals]}>{ZodiacSigns[zodiac]}</Text>
    <Image source={images.ZodiacImages[zodiac]} style={styles.sign} />
  </View>
))

const styles = StyleSheet.create({
  sign: { height: scaleSize(13), marginLeft: scaleSize(3), tintColor: colors.onColor, width: scaleSize(13) },
})
