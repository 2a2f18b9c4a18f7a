import { BlurView } from 'expo-blur'
import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, StyleSheet, View } from 'react-native'
import { sourceOfAddress } from '@/api/media'
import { PersistentImage } from '@/components/photo/persistent-image'
import { Text } from '@/components/text/text'
import { platformName } from '@/platform/device/platform-name'
import { brandFontFamilySemibold, colors, palette } from '@/resources/theme'

interface CheckboxItemProps {
  image?: string
  text?: string
  isActive: boolean
  onPress: () => void
  testID?: string
}

/** An answer with a picture; chosen ones look faded. */
export const CheckboxItem = ({ image, text, isActive, onPress, testID }: CheckboxItemProps) => (
  <Pressable
    role="button"
    aria-label={text}
    testID={testID}
    onPress={onPress}
    style={({ pressed }) => [styles.item, pressed && styles.pressed]}
  >
    {image && <PersistentImage source={sourceOfAddress(image)} style={StyleSheet.absoluteFill} />}
    {text && <LinearGradient colors={shade} style={styles.shade} />}
    {text && <Label text={text} />}
    {isActive && <View style={styles.veil} />}
  </Pressable>
)

const Label = ({ text }: { text: string }) => {
  const label = <Text style={styles.text}>{text}</Text>
  if (platformName() === 'android') return <View style={[styles.strip, styles.plainStrip]}>{label}</View>
  return (
    <BlurView tint="light" intensity={20} style={styles.strip}>
      {label}
    </BlurView>
  )
}

/** Under the strip, so that white words can be read on a light picture. */
const shade = ['rgba(43, 13, 92, 0)', 'rgba(43, 13, 92, 0.95)'] as const

const styles = StyleSheet.create({
  shade: { bottom: 0, height: 90, left: 0, position: 'absolute', right: 0 },
  item: {
    backgroundColor: palette.white2,
    borderRadius: 20,
    flex: 1,
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  pressed: { transform: [{ scale: 0.97 }] },
  strip: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 8, paddingVertical: 6 },
  plainStrip: { backgroundColor: palette.white2 },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: 16,
    lineHeight: 19,
    textAlign: 'center',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: palette.white, opacity: 0.45 },
})
