import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors } from '@/resources/theme'
import { EditText } from './edit-text'

interface CredentialScreenProps extends ComponentProps<typeof EditText> {
  /** Says over the field what to enter. */
  label: string
}

/** A page with one field, whose "Save" stands in the header. */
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
