import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Text } from '@/components/text/text'
import { TextLink } from '@/components/text/text-link'
import { config } from '@/core/configuration'
import { Documentation } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { platformName } from '@/platform/device/platform-name'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamily, colors, palette, screenColors, smallCapitalsStyle } from '@/resources/theme'
import { AppleAuthButton } from './apple-auth-button'

interface SignInOptionsProps {
  onShapchat?: () => void
  onApple?: () => void
  onGoogle?: () => void
  onEmail?: () => void
}

interface ChoiceProps {
  title: string
  icon: ImageSourcePropType
  onPress?: () => void
  isYellow?: boolean
}

const doNothing = () => {}

const Choice = ({ title, icon, onPress = doNothing, isYellow = false }: ChoiceProps) => (
  <BaseButton
    title={title}
    icon={icon}
    style={[styles.choice, isYellow && styles.yellow]}
    iconStyle={styles.icon}
    titleStyle={[styles.title, isYellow && styles.titleOnYellow]}
    onPress={onPress}
  />
)

const openDocument = (type: Documentation) => Navigator.navigate(AuthRoutes.PrivacyPolicyTerms, { type })

const DocumentLink = ({ type, text }: { type: Documentation; text: string }) => (
  <TextLink style={styles.link} onPress={() => openDocument(type)}>
    {text}
  </TextLink>
)

/** The buttons to sign in or sign up. Each screen passes its own handlers. */
export const SignInOptions = ({ onShapchat, onApple, onGoogle, onEmail }: SignInOptionsProps) => {
  const { showSnapchatButton, showGoogleButton } = config.config.features
  const isIos = platformName() === 'ios'

  return (
    <View style={styles.options}>
      {showSnapchatButton && (
        <Choice title={strings['continue-with-snapchat']} icon={images.snapchatIcon} onPress={onShapchat} isYellow />
      )}
      {isIos && (
        <AppleAuthButton
          style={styles.appleBox}
          overlayStyle={styles.choice}
          iconStyle={styles.icon}
          textStyle={styles.title}
          onPress={onApple}
        />
      )}
      {!isIos && showGoogleButton && (
        <Choice title={strings['google-oauth-button-title']} icon={images.googleIcon} onPress={onGoogle} />
      )}
      <Choice
        title={strings['initial-screen-sign-up-with-email-button-title']}
        icon={images.mailIcon}
        onPress={onEmail}
      />
      <Text style={styles.agreement}>
        {formatString(
          strings['continue-pp-and-terms'],
          <DocumentLink key="terms" type={Documentation.Terms} text={strings.terms} />,
          <DocumentLink key="privacy" type={Documentation.Privacy} text={strings.privacy} />,
        )}
      </Text>
    </View>
  )
}

const HEIGHT = 53
const RADIUS = 5

const styles = StyleSheet.create({
  options: { gap: 8 },
  choice: {
    backgroundColor: screenColors.purpleHeart,
    borderRadius: RADIUS,
    height: HEIGHT,
    justifyContent: 'flex-start',
    paddingHorizontal: 22,
  },
  appleBox: { borderRadius: RADIUS, height: HEIGHT },
  yellow: { backgroundColor: screenColors.canary },
  icon: { marginRight: 14 },
  title: { ...smallCapitalsStyle(20), color: colors.onColor, fontFamily: brandFontFamily },
  titleOnYellow: { color: palette.black },
  agreement: {
    color: colors.onColor,
    fontSize: 11,
    lineHeight: 22,
    marginHorizontal: -20, // makes the text wider than the buttons, so that it fits on one line
    marginTop: 4,
    textAlign: 'center',
  },
  link: { textDecorationLine: 'underline' },
})
