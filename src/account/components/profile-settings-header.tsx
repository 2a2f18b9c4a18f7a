import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors } from '@/resources/theme'
import { SETTINGS_PADDING } from './settings-padding'

interface ProfileSettingsHeaderProps {
  title: string
  subtitle?: string
  headerContainerStyle?: StyleProp<ViewStyle>
  headerTitleStyle?: StyleProp<TextStyle>
  headerSubtitleStyle?: StyleProp<TextStyle>
}

export const ProfileSettingsHeader = (props: ProfileSettingsHeaderProps) => (
  <View style={[styles.block, props.headerContainerStyle]}>
    <Text role="heading" style={[styles.title, props.headerTitleStyle]}>
      {props.title}
    </Text>
    {props.subtitle ? <Text style={[styles.subtitle, props.headerSubtitleStyle]}>{props.subtitle}</Text> : null}
  </View>
)

const styles = StyleSheet.create({
  block: { paddingHorizontal: SETTINGS_PADDING, paddingTop: 8 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 28, lineHeight: 34 },
  subtitle: { color: colors.secondaryText, fontSize: 16, lineHeight: 23, marginTop: 12 },
})
