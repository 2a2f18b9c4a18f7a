import { BlurView } from 'expo-blur'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { platformName } from '@/platform/device/platform-name'
import { palette } from '@/resources/theme'
import { fadeInStyle } from './fade-in'

const hasGlass = platformName() === 'ios' // Android phones blur too slowly

/** Leaves the chat behind violet glass. Only the violet fades in: glass that is half there isn't drawn. */
export const Backdrop = () => (
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    {hasGlass && <BlurView tint="light" intensity={15} style={StyleSheet.absoluteFill} />}
    <Animated.View style={[styles.ground, fadeInStyle]} />
  </View>
)

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: hasGlass ? palette.electricViolet3 : palette.meteorite9 },
})
