import { LinearGradient } from 'expo-linear-gradient'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { platformName } from '@/platform/device/platform-name'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  deviceWidth,
  iphone5media,
  iphone6media,
  palette,
  screenColors,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import { BackArrowButton } from '../../share/back-arrow-button'
import { ShareButtons } from '../../share/share-buttons'
import { getTotemIntroduction, ShareCardText } from '../../share/share-card-text'
import { useShareCardImage } from '../../share/use-share-card-image'
import { TotemCharacteristics } from '../quiz-results/totem-characteristics'
import { useQuizResult } from '../quiz-results/use-quiz-result'

/** Shows a card with the quiz result, which the user can share. */
export const ShareResults = () => {
  const { totem, totemId, isPurple } = useQuizResult()
  const { card, imageUri, onPictureLoadEnd } = useShareCardImage(4)

  return (
    <LinearGradient colors={[screenColors.vividSky, palette.white]} locations={[0.5, 0.5]} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <BackArrowButton />
        <View ref={card} collapsable={false} style={styles.card}>
          <Image source={images.whiteLines} style={styles.lines} onLoadEnd={onPictureLoadEnd} />
          <ShareCardText text={getTotemIntroduction(totem.name)} style={styles.text} />
          <ShareCardText text={strings['you-question']} style={styles.text} />
          <View style={styles.panel}>
            <Image source={images.purpleCylinder} style={styles.cylinder} onLoadEnd={onPictureLoadEnd} />
            <TotemPicture
              image={totem.image}
              name={totem.name}
              size={0.45 * deviceWidth}
              onLoadEnd={onPictureLoadEnd}
            />
            <View style={styles.characteristics}>
              <TotemCharacteristics characteristics={totem.characteristics} isPurple={isPurple} small />
            </View>
            <Image source={images.colorRing} style={styles.ring} onLoadEnd={onPictureLoadEnd} />
          </View>
        </View>
        <View style={styles.options}>
          <ShareButtons imageUri={imageUri} totemId={totemId} />
        </View>
      </ScrollView>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingTop: platformName() === 'android' ? Math.max(40, topInset + 10) : topInset + 10 },
  card: { backgroundColor: screenColors.vividSky, overflow: 'hidden', paddingBottom: 36, paddingHorizontal: 20 },
  lines: { left: 0, position: 'absolute', right: 0, top: 0, width: 'auto' },
  text: {
    ...iphone6media({ ...smallCapitalsStyle(70), lineHeight: 70 }),
    ...iphone5media({ ...smallCapitalsStyle(50), lineHeight: 50 }),
  },
  panel: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: screenColors.lavenderIndigo,
    borderRadius: 18,
    marginTop: 24,
    padding: 12,
    transform: [{ perspective: 800 }, { rotateY: '6deg' }, { rotateX: '6deg' }, { rotateZ: '-1deg' }],
    width: 0.6 * deviceWidth,
  },
  cylinder: { left: -50, position: 'absolute', top: -20, transform: [{ rotate: '19deg' }] },
  characteristics: { alignSelf: 'stretch', marginTop: 12 },
  ring: { bottom: -40, position: 'absolute', right: -50 },
  options: { backgroundColor: palette.white, paddingBottom: bottomInset + 16 },
})
