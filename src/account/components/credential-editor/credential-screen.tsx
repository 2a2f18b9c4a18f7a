import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors } from '@/resources/theme'
import { EditText } from './edit-text'

interface CredentialScreenProps extends ComponentProps<typeof EditText> {
  /** The heading above the text field. */
  label: string
}

/** The editor for the e-mail address or password: one text field. */
export const CredentialScreen = ({ label, ...field }: CredentialScreenProps) => (
  <View style={styles.screen}>
    <Text aria-hidden style={styles.label}>
      {label}
    </Text>
    <EditText aria-label={label} {...field} />
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, paddingHorizontal: 20, paddingTop: 24 },
  label: { fontFamily: brandFontFamilyBold, fontSize: 22, lineHeight: 28, marginBottom: 16 },
})
