import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { useAnnounceText } from '@/hooks'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, styleVariables } from '@/resources/theme'

interface ValidationErrorProps {
  error: string
  /** Called when the user closes the error message. */
  onRead?: () => void
  style?: StyleProp<ViewStyle>
}

/** Shows a "!" at the end of a text field if there is an error. Pressing the "!" shows the error message. */
export const ValidationError = ({ error, onRead, style }: ValidationErrorProps) => {
  useAnnounceText(error)

  return (
    <View role="alert" style={[styles.place, style]}>
      {error !== '' && (
        <Pressable
          role="button"
          aria-label={error}
          onPress={() => showAlert('', error, [{ text: strings.ok, style: 'cancel', onPress: onRead }])}
          style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        >
          <View style={styles.badge}>
            <Text style={styles.sign}>!</Text>
          </View>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  place: { bottom: 0, justifyContent: 'center', position: 'absolute', right: 0, top: 0 },
  touch: { alignItems: 'center', height: 48, justifyContent: 'center', width: 52 },
  pressed: { opacity: 0.5 },
  badge: {
    alignItems: 'center',
    backgroundColor: colors.error,
    borderRadius: 10,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  sign: { color: styleVariables.$errorTextColor, fontFamily: brandFontFamilyBold, fontSize: 14, lineHeight: 18 },
})
