import { useRef } from 'react'
import {
  ActivityIndicator,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
} from 'react-native'
import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { cursorAtEndProps } from '@/platform/views/message-field'
import { brandFontFamilyMedium, colors } from '@/resources/theme'
import { ValidationError } from './validation-error'

interface EditTextProps extends TextInputProps {
  onValueChange: (text: string) => void
  /** The error message. An empty string if there is no error. */
  validationError: string
}

/** A single-line text field, for screens that have no other field. */
export const EditText = ({ onValueChange, validationError, ...field }: EditTextProps) => {
  const input = useRef<TextInputInstance>(null)

  return (
    <View style={styles.row}>
      <TextInput
        {...cursorAtEndProps}
        ref={input}
        autoFocus
        autoCapitalize="none"
        autoCorrect={false}
        allowFontScaling={false}
        placeholderTextColor={colors.placeholder}
        aria-invalid={validationError !== ''}
        returnKeyType="done"
        onChangeText={onValueChange}
        {...field}
        style={styles.field}
      />
      {field.readOnly && (
        <View style={styles.spinner}>
          <DelayedRender>
            <ActivityIndicator color={colors.placeholder} />
          </DelayedRender>
        </View>
      )}
      <ValidationError error={validationError} onRead={() => input.current?.focus()} />
    </View>
  )
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute', right: 16 },
  row: { backgroundColor: colors.surface, borderRadius: 20, justifyContent: 'center' },
  field: {
    color: colors.text,
    fontFamily: brandFontFamilyMedium,
    fontSize: 17,
    height: 56,
    outlineColor: colors.transparent, // hides the focus outline, because the screen has no other field
    paddingLeft: 20,
    paddingRight: 56,
  },
})
