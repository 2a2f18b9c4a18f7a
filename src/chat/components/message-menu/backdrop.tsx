import { BlurView } from 'expo-blur'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { platformName } from '@/platform/device/platform-name'
import { palette } from '@/resources/theme'
import { fadeInStyle } from './fade-in'

const hasGlass = platformName() === 'ios' // doesn't blur the chat on Android phones, because that is too slow

/** Covers the chat behind a message menu with a violet tint. Except on Android, the chat is also blurred. */
export const Backdrop = () => (
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    {hasGlass && <BlurView tint="light" intensity={15} style={StyleSheet.absoluteFill} />}
    <Animated.View style={[styles.ground, fadeInStyle]} />
  </View>
)

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: hasGlass ? palette.electricViolet3 : palette.meteorite9 },
})
