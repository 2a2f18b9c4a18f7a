import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/resources/theme'
import { EditText } from './edit-text'

/** A page with one field, whose "Save" stands in the header. */
export const CredentialScreen = (props: ComponentProps<typeof EditText>) => (
  <View style={styles.screen}>
    <EditText {...props} />
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.surface, flex: 1, paddingTop: 24 },
})
