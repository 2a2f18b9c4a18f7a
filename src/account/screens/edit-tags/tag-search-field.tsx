import { Image, Pressable, StyleSheet, TextInput, View } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, colors, palette } from '@/resources/theme'

interface TagSearchFieldProps {
  query: string
  onChange: (query: string) => void
  /** Called when the user closes the search. Undefined if the search can't be closed. */
  onClose?: () => void
}

export const TagSearchField = ({ query, onChange, onClose }: TagSearchFieldProps) => (
  <View style={styles.row}>
    <TextInput
      autoCapitalize="none"
      autoCorrect={false}
      allowFontScaling={false}
      aria-label={strings.search}
      placeholder={strings.search}
      placeholderTextColor={colors.placeholder}
      returnKeyType="search"
      value={query}
      onChangeText={onChange}
      style={styles.field}
    />
    {onClose && (
      <Pressable
        role="button"
        aria-label={strings.close}
        onPress={onClose}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <View style={styles.circle}>
          <Image source={images.closeIconWhite} resizeMode="contain" style={styles.icon} />
        </View>
      </Pressable>
    )}
  </View>
)

const HEIGHT = 50

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  field: {
    backgroundColor: colors.surface,
    borderRadius: HEIGHT / 2,
    color: colors.text,
    fontFamily: brandFontFamilyMedium,
    fontSize: 17,
    height: HEIGHT,
    outlineColor: palette.electricViolet,
    paddingHorizontal: HEIGHT,
    textAlign: 'center',
  },
  close: {
    alignItems: 'center',
    height: HEIGHT,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    width: HEIGHT,
  },
  pressed: { opacity: 0.5 },
  circle: {
    alignItems: 'center',
    backgroundColor: palette.nepal,
    borderRadius: 13,
    height: 26,
    justifyContent: 'center',
    width: 26,
  },
  icon: { height: 12, width: 12 },
})
