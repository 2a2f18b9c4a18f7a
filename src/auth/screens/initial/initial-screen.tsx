import { Image, StyleSheet, View } from 'react-native'
import { SecretLongPress } from '@/auth/components/secret-long-press'
import { startQuiz, trackUnder18Press } from '@/auth/flow/initial-steps'
import { BaseButton } from '@/components/base-button/base-button'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { signIn as images } from '@/resources/images/sign-in.generated'
import { commonStrings } from '@/resources/strings/en/common'
import { signInStrings as strings } from '@/resources/strings/en/sign-in'
import {
  bottomInset,
  brandFontFamilyBold,
  brandFontFamilySemibold,
  colors,
  palette,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'

const admitAge = () => {
  trackUnder18Press()
  Navigator.navigate(RootRoutes.EighteenPlus)
}
const signIn = () => Navigator.navigate(RootRoutes.SignInModal)
const openEndpoints = () => Navigator.navigate(RootRoutes.EndpointsModal)

/** The welcome screen for users who aren't signed in. The button "Next" opens the quiz. */
export const InitialScreen = () => (
  <View style={styles.screen}>
    <View style={styles.stage}>
      <Image source={images.tovraQuizStart} style={styles.totems} />
    </View>
    <View style={styles.top}>
      <BaseButton
        title={strings['initial-eighteen-plus']}
        style={[styles.small, styles.dim]}
        titleStyle={styles.smallTitle}
        onPress={admitAge}
      />
      <BaseButton
        title={strings['initial-screen-sign-in']}
        style={[styles.small, styles.green]}
        titleStyle={[styles.smallTitle, styles.dark]}
        onPress={signIn}
      />
    </View>
    <SecretLongPress onPress={openEndpoints}>
      <View>
        <Text role="heading" style={styles.title}>
          {strings['quiz-title']}
        </Text>
      </View>
    </SecretLongPress>
    <Text style={styles.subtitle}>{strings['quiz-subtitle']}</Text>
    <Text style={styles.description}>{strings['quiz-description']}</Text>
    <Text style={styles.hint}>{strings['next-to-continue']}</Text>
    <Button title={commonStrings.next} style={styles.next} onPress={startQuiz} />
  </View>
)

const styles = StyleSheet.create({
  screen: {
    backgroundColor: colors.brandGround,
    flex: 1,
    overflow: 'hidden',
    paddingBottom: bottomInset + 24,
    paddingHorizontal: 24,
  },
  /** The area for the picture above the texts. On small phones, the upper part of the picture is cut off. */
  stage: { flex: 1, marginHorizontal: -24 },
  totems: { aspectRatio: 390 / 470, bottom: -24, height: 'auto', position: 'absolute', width: '100%' },
  top: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 16,
    position: 'absolute',
    right: 16,
    top: topInset + 20,
  },
  small: { borderRadius: 18, height: 36, paddingHorizontal: 16, width: 'auto' },
  /** Darkens the picture behind the button, so that the button's title is readable. */
  dim: { backgroundColor: palette.black2 },
  green: { backgroundColor: palette.screaminGreen },
  smallTitle: { fontFamily: brandFontFamilySemibold, fontSize: 13, textTransform: 'uppercase' },
  dark: { color: colors.text },
  title: { ...smallCapitalsStyle(40), color: colors.onColor, fontFamily: brandFontFamilyBold, lineHeight: 46 },
  subtitle: { ...smallCapitalsStyle(19), color: colors.onColor, fontFamily: brandFontFamilySemibold },
  description: { color: colors.onColor, fontSize: 16, lineHeight: 22, marginTop: 12 },
  hint: { color: colors.onColor, fontSize: 13, marginTop: 20, textAlign: 'center' },
  next: { marginTop: 12 },
})
