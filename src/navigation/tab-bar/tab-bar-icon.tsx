import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { colors } from '@/resources/theme/colors'
import { scaleSize } from '@/resources/theme/metrics'

interface TabBarIconProps {
  image: ImageSourcePropType
  active: boolean
}

export const TabBarIcon = ({ image, active }: TabBarIconProps) => (
  <Image source={image} resizeMode="contain" style={[styles.icon, active && styles.active]} />
)

const styles = StyleSheet.create({
  icon: { height: scaleSize(30), tintColor: colors.onColor, width: scaleSize(29) },
  active: { tintColor: colors.activeTab },
})
