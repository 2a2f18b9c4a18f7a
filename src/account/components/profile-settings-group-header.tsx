import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, palette } from '@/resources/theme'
import { SETTINGS_PADDING } from './settings-padding'

/** The heading of a group of settings. An empty text leaves only a space between two groups. */
export const ProfileSettingsGroupHeader = memo(({ text }: { text: string }) => (
  <View style={styles.block}>
    {text ? (
      <Text role="heading" style={styles.caption}>
        {text}
      </Text>
    ) : null}
  </View>
))

const styles = StyleSheet.create({
  block: { height: 60, paddingLeft: SETTINGS_PADDING, paddingTop: 20 },
  caption: { color: palette.navy, fontFamily: brandFontFamilyBold, fontSize: 18, lineHeight: 21 },
})
