import { StyleSheet, TextInput, View } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, colors, palette } from '@/resources/theme'

interface EmailFieldProps {
  value: string
  error: string
  onChangeText: (text: string) => void
  onSubmit: () => void
}

export const EmailField = ({ value, error, onChangeText, onSubmit }: EmailFieldProps) => (
  <View style={styles.block}>
    <TextInput
      autoCapitalize="none"
      autoCorrect={false}
      allowFontScaling={false}
      aria-label={strings['email-verification-placeholder']}
      aria-invalid={error !== ''}
      placeholder={strings['email-verification-placeholder']}
      placeholderTextColor={colors.placeholder}
      inputMode="email"
      autoComplete="email"
      textContentType="emailAddress"
      returnKeyType="send"
      value={value}
      onChangeText={onChangeText}
      onSubmitEditing={onSubmit}
      style={styles.field}
    />
    <View style={styles.errorRow}>{error !== '' && <SpokenText style={styles.error}>{error}</SpokenText>}</View>
  </View>
)

const styles = StyleSheet.create({
  block: { marginTop: 'auto' },
  field: {
    backgroundColor: colors.surface,
    borderRadius: 20,
    color: colors.text,
    fontFamily: brandFontFamilyMedium,
    fontSize: 17,
    height: 56,
    outlineColor: palette.electricViolet,
    paddingHorizontal: 20,
  },
  errorRow: { minHeight: 40, paddingHorizontal: 20, paddingVertical: 8 },
  error: { color: colors.warning, fontSize: 14, lineHeight: 18 },
})
