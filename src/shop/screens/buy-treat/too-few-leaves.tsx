import { Image, StyleSheet } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { Navigator } from '@/navigation/navigator'
import { ShopRoutes } from '@/navigation/routes'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, deviceWidth, scaleSize } from '@/resources/theme'
import { ActionButton } from '../../components/action-button'
import { ModalTitle } from '../../components/modal-texts'

/** Says that the user has too few leaves, a currency. The button opens the wallet screen, which sells leaves. */
export const TooFewLeaves = () => {
  const close = useCloseScreen()
  const buyLeaves = () => {
    close()
    Navigator.navigate(ShopRoutes.Coins, { fromStore: true })
  }

  return (
    <>
      <Image source={images.leaves} resizeMode="contain" style={styles.leaves} />
      <ModalTitle>{strings.oops}</ModalTitle>
      <SpokenText style={styles.text}>{strings['need-purchase-leaves']}</SpokenText>
      <ActionButton title={strings['buy-leaves']} onPress={buyLeaves} />
    </>
  )
}

const width = deviceWidth - 40
const height = width / 1.69

const styles = StyleSheet.create({
  leaves: { alignSelf: 'center', height, position: 'absolute', top: 85 - height, width },
  text: {
    color: colors.onColor,
    fontSize: scaleSize(18),
    lineHeight: scaleSize(22),
    marginVertical: scaleSize(20),
    textAlign: 'center',
  },
})
