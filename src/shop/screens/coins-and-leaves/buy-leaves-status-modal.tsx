import { Image, StyleSheet, View } from 'react-native'
import { Overlay } from '@/components/layers/overlay'
import { Text } from '@/components/text/text'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, scaleSize, smallCapitalsStyle } from '@/resources/theme'
import type { ShownPurchaseOutcome } from '@/shop/hooks/use-purchase'
import { ActionButton } from '../../components/action-button'

const looks = {
  [PurchaseOutcome.Bought]: { picture: images.leaves, title: strings['leaves-added'], text: '', button: strings.nice },
  [PurchaseOutcome.TooFewCoins]: {
    picture: images.coins,
    title: strings.oops,
    text: strings['need-purchase-coins'],
    button: strings['got-it'],
  },
  [PurchaseOutcome.Failed]: { title: strings['something-went-wrong'], text: '', button: strings.close },
}

interface BuyLeavesStatusModalProps {
  purchaseState: ShownPurchaseOutcome
  onClose: () => void
}

export const BuyLeavesStatusModal = ({ purchaseState, onClose }: BuyLeavesStatusModalProps) => {
  const { title, text, button, ...look } = looks[purchaseState]
  const hasPicture = 'picture' in look

  return (
    <Overlay label={title} onClose={onClose}>
      <View style={styles.screen}>
        <View style={[styles.card, hasPicture && styles.withPicture]}>
          {hasPicture && <Image source={look.picture} resizeMode="contain" style={styles.picture} />}
          <Text role="heading" style={[styles.title, hasPicture && smallCapitalsStyle(scaleSize(34))]}>
            {title}
          </Text>
          {text !== '' && <Text style={styles.text}>{text}</Text>}
          <ActionButton title={button} onPress={onClose} buttonContainerStyle={styles.button} />
        </View>
      </View>
    </Overlay>
  )
}

const pictureWidth = deviceWidth - 40
const pictureHeight = pictureWidth / 1.69

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.scrim,
    justifyContent: 'center',
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
  },
  card: { alignItems: 'center', backgroundColor: colors.background, borderRadius: 20, padding: 24 },
  withPicture: { paddingTop: 95 },
  picture: { height: pictureHeight, position: 'absolute', top: 85 - pictureHeight, width: pictureWidth },
  title: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(34), lineHeight: scaleSize(38), textAlign: 'center' },
  text: { fontSize: scaleSize(18), lineHeight: scaleSize(22), marginTop: 12, textAlign: 'center' },
  button: { marginTop: 24 },
})
