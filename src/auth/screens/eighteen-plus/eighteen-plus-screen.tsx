import { useNavigation } from '@react-navigation/native'
import { Image, StyleSheet, View } from 'react-native'
import { SecretLongPress } from '@/auth/components/secret-long-press'
import { Text } from '@/components/text/text'
import { useDisabledBackButton } from '@/hooks'
import { removeAgeBlock } from '@/models/current-user/age-block'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyHeavy, colors, topInset } from '@/resources/theme'
import { SocialLinks } from './social-links'

const liftBlock = () => {
  removeAgeBlock()
  Navigator.navigate(RootRoutes.App)
}

/**
 * Says that the application is for adults. Users who are blocked because of their age can't go back from this screen.
 */
export const EighteenPlusScreen = () => {
  const { ageLessThanEighteen: isBlocked = false } = useParams<'EighteenPlus'>()
  const { goBack } = useNavigation()
  useDisabledBackButton(!isBlocked)

  const title = (
    <View>
      <Text role="heading" style={styles.title}>
        {strings['eighteen-plus-screen-title']}
      </Text>
    </View>
  )

  return (
    <View style={styles.screen}>
      <Image source={images.triangleBlur} resizeMode="cover" style={styles.background} />
      <View style={styles.header}>
        {!isBlocked && <HeaderBackButton onPress={goBack} tintColor={colors.onColor} />}
      </View>
      {isBlocked ? <SecretLongPress onPress={liftBlock}>{title}</SecretLongPress> : title}
      <Image source={images.blurredTotem} resizeMode="contain" style={styles.totem} />
      <Text style={styles.description}>{strings['eighteen-plus-screen-description']}</Text>
      <SocialLinks isBlocked={isBlocked} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    backgroundColor: colors.brandGround,
    flex: 1,
    overflow: 'hidden',
    paddingBottom: bottomInset + 28,
    paddingHorizontal: 24,
    paddingTop: topInset + 20,
  },
  background: { ...StyleSheet.absoluteFill, height: 'auto', width: 'auto' },
  totem: { flex: 1, minHeight: 0, width: '100%' },
  header: { height: 24, marginBottom: 24 },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyHeavy,
    fontSize: 30,
    lineHeight: 38,
    textTransform: 'uppercase',
  },
  description: { color: colors.onColor, fontSize: 16, lineHeight: 22, paddingVertical: 24 },
})
