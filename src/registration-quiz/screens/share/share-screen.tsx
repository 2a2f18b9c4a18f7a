import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useCurrentUserTotem, useTotem } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import {
  bottomInset,
  colors,
  deviceWidth,
  iphone5media,
  iphone6media,
  screenColors,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import { BackArrowButton } from '../../share/back-arrow-button'
import { ShareButtons } from '../../share/share-buttons'
import { getTotemIntroduction, ShareCardText } from '../../share/share-card-text'
import { useShareCardImage } from '../../share/use-share-card-image'

/**
 * Shows a card with the user's totem, which the user can share. If `totemId` is another totem, the card also shows this
 * one.
 */
export const ShareScreen = () => {
  const { totemId } = useParams<'Share'>()
  const { totemId: ownId } = useCurrentUserTotem()
  const hasFound = totemId !== ownId
  const { card, imageUri, onPictureLoadEnd } = useShareCardImage(hasFound ? 4 : 3)
  const own = useTotem(ownId)
  const found = useTotem(totemId)

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <View style={styles.upperBlock}>
        <BackArrowButton />
        <View ref={card} collapsable={false} style={styles.card}>
          <Image source={images.colorRing} style={styles.ring} onLoadEnd={onPictureLoadEnd} />
          <Image
            source={images.purpleCylinder}
            style={[styles.cylinder, !hasFound && styles.belowText]}
            onLoadEnd={onPictureLoadEnd}
          />
          <ShareCardText text={getTotemIntroduction(own.name)} style={styles.text} />
          {hasFound && <ShareCardText text={formatString(strings['i-found'], found.name ?? '')} style={styles.text} />}
          <View style={[styles.totems, !hasFound && styles.alone]}>
            {hasFound && (
              <TotemPicture image={own.image} name={own.name} size={totemSize} onLoadEnd={onPictureLoadEnd} />
            )}
            <View style={[styles.panel, !hasFound && styles.largePanel]}>
              <TotemPicture
                image={found.image}
                name={found.name}
                size={hasFound ? totemSize : 1.4 * totemSize}
                onLoadEnd={onPictureLoadEnd}
              />
            </View>
          </View>
        </View>
      </View>
      <ShareButtons imageUri={imageUri} totemId={found.id} />
    </ScrollView>
  )
}

/** In points. Totems are smaller on screens of medium size. */
const { width: totemSize } = { width: 0.4 * deviceWidth, ...iphone6media({ width: 0.33 * deviceWidth }) }

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: bottomInset + 16 },
  upperBlock: {
    backgroundColor: screenColors.vividSky,
    borderBottomLeftRadius: 36,
    borderBottomRightRadius: 36,
    flexGrow: 1,
    overflow: 'hidden',
    paddingTop: topInset + 10,
  },
  card: {
    backgroundColor: screenColors.vividSky,
    flexGrow: 1,
    gap: 16,
    justifyContent: 'space-evenly',
    overflow: 'hidden',
    paddingHorizontal: 20,
    ...iphone6media({ gap: 0, marginTop: -16 }),
  },
  ring: { position: 'absolute', right: 16, top: 8 },
  cylinder: { left: -78, position: 'absolute', top: '28%', transform: [{ rotate: '35deg' }] },
  belowText: { left: -66, top: '44%' },
  text: {
    ...iphone6media({ ...smallCapitalsStyle(68), lineHeight: 80 }),
    ...iphone5media({ ...smallCapitalsStyle(50), lineHeight: 60 }),
  },
  totems: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 28, // not a padding, because on phones it would move the picture of the cylinder
    ...iphone6media({ marginBottom: 20 }),
  },
  alone: { justifyContent: 'center' },
  panel: {
    alignItems: 'center',
    backgroundColor: screenColors.lavenderIndigo,
    borderRadius: 18,
    transform: [{ perspective: 800 }, { rotateY: '-6deg' }, { rotateX: '6deg' }, { rotateZ: '3deg' }],
    width: 0.45 * deviceWidth,
  },
  largePanel: { width: 0.6 * deviceWidth },
})
