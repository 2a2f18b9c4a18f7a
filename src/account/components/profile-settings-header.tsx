import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors } from '@/resources/theme'

interface ProfileSettingsHeaderProps {
  title: string
  subtitle?: string
  headerTitleStyle?: StyleProp<TextStyle>
  headerSubtitleStyle?: StyleProp<TextStyle>
}

/** The large title of a settings page, and what there is to say to it. */
export const ProfileSettingsHeader = (props: ProfileSettingsHeaderProps) => (
  <View>
    <Text role="heading" style={[styles.title, props.headerTitleStyle]}>
      {props.title}
    </Text>
    {props.subtitle ? <Text style={[styles.subtitle, props.headerSubtitleStyle]}>{props.subtitle}</Text> : null}
  </View>
)

const styles = StyleSheet.create({
  title: { fontFamily: brandFontFamilyBold, fontSize: 28, lineHeight: 34 },
  subtitle: { color: colors.secondaryText, fontSize: 16, lineHeight: 23, marginTop: 12 },
})
