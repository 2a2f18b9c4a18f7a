import type { Ref } from 'react'
import { Image, StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { images } from '@/resources/images'
import { androidOnlyStyle, brandFontFamilyBold, brandFontFamilyMedium, colors, palette } from '@/resources/theme'

type FieldProps = Omit<TextInputProps, 'style' | 'placeholder'> & {
  /** The placeholder of the field, and its accessible name. */
  label: string
  /** The error message below the field. Without an error, this space stays empty. */
  error?: string
  /** Set this to false if the form shows the errors of several fields in one place. */
  hasErrorRow?: boolean
  ref?: Ref<TextInputInstance>
}

/** A single-line text field for coloured backgrounds, with its error below. */
export const TextField = ({ label, error = '', hasErrorRow = true, ...props }: FieldProps) => (
  <View style={!hasErrorRow && styles.alone}>
    <View style={styles.field}>
      <TextInput
        autoCapitalize="none"
        autoCorrect={false}
        allowFontScaling={false}
        placeholder={label}
        placeholderTextColor={colors.placeholder}
        aria-label={label}
        {...props}
        blurOnSubmit={props.submitBehavior !== 'submit'} // does the same as `submitBehavior`, which browsers ignore
        style={[styles.input, props.secureTextEntry && styles.secret]}
      />
      {error !== '' && <Image source={images.errorIndicator} style={styles.errorIndicator} />}
    </View>
    {hasErrorRow && <FieldErrorRow text={error} />}
  </View>
)

export const FieldErrorRow = ({ text }: { text: string }) => (
  <View style={styles.errorRow}>{text !== '' && <SpokenText style={styles.error}>{text}</SpokenText>}</View>
)

const styles = StyleSheet.create({
  alone: { marginBottom: 12 },
  field: { justifyContent: 'center' },
  input: {
    backgroundColor: colors.background,
    borderRadius: 15,
    color: colors.text,
    fontFamily: brandFontFamilyMedium,
    fontSize: 17,
    height: 54,
    outlineColor: colors.activeTab, // the colour of the outline that browsers draw around the focused field
    paddingLeft: 18,
    paddingRight: 48,
  },
  secret: androidOnlyStyle({ fontFamily: brandFontFamilyBold }),
  errorIndicator: { height: 20, position: 'absolute', right: 16, width: 20 },
  errorRow: { minHeight: 32, paddingBottom: 8, paddingHorizontal: 4, paddingTop: 6 },
  error: { color: palette.goldenFizz, fontFamily: brandFontFamilyMedium, fontSize: 14, lineHeight: 18 },
})
