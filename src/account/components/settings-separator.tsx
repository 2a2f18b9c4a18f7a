import { StyleSheet, View } from 'react-native'
import { colors } from '@/resources/theme'
import { SETTINGS_PADDING } from './settings-padding'

/** The line below a row of the settings or the FAQ. */
export const SettingsSeparator = () => <View style={styles.line} />

const styles = StyleSheet.create({
  line: { backgroundColor: colors.separator, height: 1, marginLeft: SETTINGS_PADDING },
})
