import { BlurView } from 'expo-blur'
import { Pressable, StyleSheet, View } from 'react-native'
import { getMediaSource } from '@/api/media'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { platformName } from '@/platform/device/platform-name'
import { brandFontFamilySemibold, colors, palette, screenColors } from '@/resources/theme'

interface CheckboxItemProps {
  image?: string
  text?: string
  isActive: boolean
  onPress: () => void
  testID?: string
}

/** An answer with a picture. The picture of a chosen answer is paler. */
export const CheckboxItem = ({ image, text, isActive, onPress, testID }: CheckboxItemProps) => (
  <Pressable
    role="button"
    aria-label={text}
    testID={testID}
    onPress={onPress}
    style={({ pressed }) => [styles.item, pressed && styles.pressed]}
  >
    {image && <RetryingImage source={getMediaSource(image)} style={StyleSheet.absoluteFill} />}
    {text && <Label text={text} />}
    {isActive && <View style={styles.veil} />}
  </Pressable>
)

const Label = ({ text }: { text: string }) => {
  const label = (
    <View style={styles.label}>
      <Text style={styles.text}>{text}</Text>
    </View>
  )
  if (platformName() === 'android') return <View style={styles.plainStrip}>{label}</View>
  return (
    <BlurView tint="light" intensity={20}>
      {label}
    </BlurView>
  )
}

const styles = StyleSheet.create({
  item: {
    backgroundColor: palette.white2,
    borderRadius: 20,
    flex: 1,
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  pressed: { transform: [{ scale: 0.97 }] },
  plainStrip: { backgroundColor: palette.white2 },
  /** The background colour keeps the white text readable on light pictures. */
  label: {
    backgroundColor: `${screenColors.purpleHeart}d9`,
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: 16,
    lineHeight: 19,
    textAlign: 'center',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: palette.white, opacity: 0.45 },
})
