import { Image, Pressable, StyleSheet, View } from 'react-native'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, smallCapitalsStyle } from '@/resources/theme'

interface VisibilitySettingsProps {
  showAge: boolean
  showZodiac: boolean
  toggleShowAge: () => void
  toggleShowZodiac: () => void
}

export const VisibilitySettings = (props: VisibilitySettingsProps) => (
  <View style={styles.rows}>
    <Row label={strings['show-age-setting']} isOn={props.showAge} toggle={props.toggleShowAge} />
    <Row label={strings['show-zodiac-setting']} isOn={props.showZodiac} toggle={props.toggleShowZodiac} />
  </View>
)

const Row = ({ label, isOn, toggle }: { label: string; isOn: boolean; toggle: () => void }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={isOn}
      onPress={toggle}
      onKeyDown={createKeyHandler(' ', toggle)}
      style={styles.touch}
    >
      <Image source={isOn ? images.checkboxFilled : images.checkboxEmpty} resizeMode="contain" style={styles.box} />
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  rows: { paddingLeft: 20, paddingRight: 10 },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  label: { ...smallCapitalsStyle(19), flexShrink: 1, fontFamily: brandFontFamilyMedium },
  touch: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  box: { height: 24, width: 24 },
})
