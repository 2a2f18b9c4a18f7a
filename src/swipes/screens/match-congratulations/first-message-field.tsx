import { Image, Pressable, StyleSheet, TextInput } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, deviceWidth, palette } from '@/resources/theme'

interface SayHiProps {
  text: string
  onChange: (text: string) => void
  onSend: () => void
}

/**
 * The text field for the first message. The outer `Pressable` stops touches, because a touch on the screen closes the
 * keyboard.
 */
export const FirstMessageField = ({ text, onChange, onSend }: SayHiProps) => (
  <Pressable accessible={false} tabIndex={-1} style={styles.field}>
    <TextInput
      allowFontScaling={false}
      aria-label={strings['say-hi']}
      placeholder={strings['say-hi']}
      placeholderTextColor={colors.text}
      value={text}
      onChangeText={onChange}
      style={styles.input}
    />
    <Pressable role="button" aria-label={strings.send} hitSlop={12} onPress={onSend} style={styles.button}>
      <Image source={images.sendIcon} style={styles.icon} />
    </Pressable>
  </Pressable>
)

const styles = StyleSheet.create({
  field: { alignSelf: 'center', height: 48, justifyContent: 'center', width: deviceWidth - 40 },
  input: {
    backgroundColor: colors.background,
    borderRadius: 4,
    color: colors.text,
    fontFamily: brandFontFamily,
    fontSize: 17,
    height: 48,
    outlineColor: colors.activeTab, // the colour of the focused field's outline in browsers
    paddingLeft: 16,
    paddingRight: 52,
  },
  button: { position: 'absolute', right: 16 },
  icon: { height: 24, tintColor: palette.black, width: 24 },
})
