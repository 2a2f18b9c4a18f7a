import { ActivityIndicator, Image, Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { brandFontFamilyMedium, colors } from '@/resources/theme'

interface LinkLikeButtonProps {
  title: string
  /** Whether the button shows a spinner and ignores presses. */
  busy?: boolean
  onPress: () => void
}

/** A secondary button that looks like a link. */
export const LinkLikeButton = ({ title, busy = false, onPress }: LinkLikeButtonProps) => (
  <Pressable
    role="button"
    aria-label={title}
    aria-busy={busy}
    aria-disabled={busy}
    disabled={busy}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Text style={styles.title}>{title}</Text>
    {busy ? (
      <ActivityIndicator size="small" color={colors.text} />
    ) : (
      <Image source={images.rightChevron} resizeMode="contain" style={styles.chevron} />
    )}
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    minHeight: 44,
    opacity: 0.7,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.4 },
  title: { fontFamily: brandFontFamilyMedium, fontSize: 16 },
  chevron: { height: 12, tintColor: colors.text, width: 12 },
})
