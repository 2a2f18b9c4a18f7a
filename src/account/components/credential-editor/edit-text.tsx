import { useRef } from 'react'
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native'
import { brandFontFamily, colors } from '@/resources/theme'
import { ValidationError } from './validation-error'

interface EditTextProps extends TextInputProps {
  onValueChange: (text: string) => void
  /** Why the text can't be taken; empty while it can. */
  validationError: string
}

/** A page's only field: one line from edge to edge. */
export const EditText = ({ onValueChange, validationError, ...field }: EditTextProps) => {
  const input = useRef<TextInputInstance>(null)

  return (
    <View style={styles.row}>
      <TextInput
        ref={input}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        allowFontScaling={false}
        placeholderTextColor={colors.placeholder}
        aria-label={field.placeholder}
        aria-invalid={validationError !== ''}
        returnKeyType="done"
        onChangeText={onValueChange}
        {...field}
        style={styles.field}
      />
      <ValidationError error={validationError} onRead={() => input.current?.focus()} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { backgroundColor: colors.background, justifyContent: 'center' },
  field: {
    color: colors.text,
    fontFamily: brandFontFamily,
    fontSize: 17,
    height: 56,
    outlineColor: colors.transparent, // the caret is all there is to see: there is no other field
    paddingLeft: 20,
    paddingRight: 56,
  },
})
