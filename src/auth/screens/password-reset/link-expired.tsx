import { Image, StyleSheet, View } from 'react-native'
import { FormTitle } from '@/auth/components/form-title'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'

/** Shown if the link to reset the password has expired. */
export const LinkExpired = () => (
  <View style={styles.screen}>
    <FormTitle style={styles.title}>{strings['reset-password']}</FormTitle>
    <Text style={styles.text}>{strings['reset-password-link-expired']}</Text>
    <View style={styles.middle}>
      <Image source={images.resetPassword} style={styles.picture} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1, paddingHorizontal: 24, paddingTop: 16 },
  title: { marginBottom: 12, textTransform: 'capitalize' },
  text: { color: colors.onColor, fontSize: 17, lineHeight: 24 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  picture: { height: 120, width: 120 },
})
