import { Image, StyleSheet, View } from 'react-native'
import { LinkLikeButton } from '@/account/components/link-like-button'
import { ProfileSettingsHeader } from '@/account/components/profile-settings-header'
import { SETTINGS_PADDING } from '@/account/components/settings-padding'
import { GRAB_COINS_COUNT, requestFreeCoins } from '@/account/flow/free-coins-offer'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { GrabCoinsType } from '@/core/enums'
import { goToShop } from '@/navigation/navigator'
import { useParams } from '@/navigation/use-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'

/** Offers free coins before the user hides or deletes the account. */
export const DeleteAccountGrabCoinsScreen = () => {
  const { grabCoinsType, continueCallback } = useParams<'DeleteAccountGrabCoins'>()
  const navigation = useStackNavigation<'DeleteAccountGrabCoins'>()

  const grab = () => {
    navigation.popToTop()
    goToShop()
    requestFreeCoins()
  }

  return (
    <View style={styles.screen}>
      <ProfileSettingsHeader
        title={strings['before-you-leave']}
        headerContainerStyle={styles.header}
        headerTitleStyle={styles.title}
      />
      <Text style={styles.text}>
        {strings['delete-account-grab-coins-1']}
        <Text style={styles.strong}>{formatString(strings['delete-account-grab-coins-2'], GRAB_COINS_COUNT)}</Text>
        {strings['delete-account-grab-coins-3']}
        {strings['delete-account-grab-coins-4']}
        <Text style={styles.strong}>{strings['delete-account-grab-coins-5']}</Text>
      </Text>
      <Image source={images.grabCoinsBackground} resizeMode="contain" style={styles.picture} />
      <Button
        title={`${strings.grab} ${GRAB_COINS_COUNT}`}
        titleStyle={styles.capitals}
        iconRight={images.coinIcon}
        onPress={grab}
      />
      <LinkLikeButton
        title={
          strings[
            grabCoinsType === GrabCoinsType.Hide
              ? 'profile-settings-hide-account'
              : 'profile-settings-delete-my-account'
          ]
        }
        onPress={continueCallback}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    backgroundColor: colors.background,
    flex: 1,
    paddingBottom: bottomInset + 24,
    paddingHorizontal: SETTINGS_PADDING,
  },
  header: { paddingHorizontal: 0 },
  title: { fontSize: 36, lineHeight: 42, textAlign: 'center' },
  text: { fontSize: scaleSize(15), lineHeight: scaleSize(21), marginTop: 12, textAlign: 'center' },
  strong: { color: colors.link, fontFamily: brandFontFamilyBold },
  capitals: { textTransform: 'uppercase' },
  picture: { alignSelf: 'center', flex: 1, marginVertical: 16, minHeight: 0, width: '100%' },
})
