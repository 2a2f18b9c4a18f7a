import { BlurView } from 'expo-blur'
import { Image, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { CloseIcon } from '@/components/layers/close-icon'
import { Text } from '@/components/text/text'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamily,
  brandFontFamilyBold,
  colors,
  paragraphStyle,
  screenColors,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import { FeedOverlay } from '@/swipes/components/feed-overlay'

/** Shows the person's level, purple or orange. Also explains that the feed has no filters. */
export const LevelDescriptionModal = () => {
  const { user } = useParams<'LevelDescriptionModal'>()
  const close = useCloseScreen()
  const level = levels[(user.mentalLevel ?? 'purple') === 'purple' ? 'purple' : 'orange']

  return (
    <FeedOverlay label={strings['your-level']} style={styles.screen}>
      {ground}
      <ScrollView showsVerticalScrollIndicator={false}>
        <Pressable role="button" onPress={close} style={styles.column}>
          <View style={styles.head}>
            {level.decorations.map(({ image, ...place }) => (
              <Image key={place.width} source={image} resizeMode="contain" style={[styles.decoration, place]} />
            ))}
            <Text style={[styles.text, styles.title]}>{strings['level-description-title']}</Text>
          </View>
          <Text style={[styles.text, styles.description]}>{strings['no-filters-description']}</Text>
          <Text style={[styles.text, styles.label]}>{strings['your-level']}</Text>
          <Text style={[styles.text, styles.level]}>{level.name}</Text>
          <Text style={[styles.text, styles.description]}>{level.description}</Text>
          <Text style={styles.hint}>{strings['tap-to-continue']}</Text>
        </Pressable>
      </ScrollView>
      <CloseIcon />
    </FeedOverlay>
  )
}

const turned = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] })

const levels = {
  purple: {
    name: strings.purple,
    description: strings['purple-level-description'],
    decorations: [
      { image: images.purpleLevelEmblem, height: 100, right: -20, top: -90, width: 120, ...turned(-13) },
      { image: images.xxShapes, height: 100, left: -40, top: -90, width: 150 },
      { image: images.pinkX, bottom: 25, height: 50, left: 200, width: 50, ...turned(-23) },
      { image: images.whiteRing, bottom: 50, height: 29, right: -45, width: 34, ...turned(-43) },
    ],
  },
  orange: {
    name: strings.orange,
    description: strings['orange-level-description'],
    decorations: [
      { image: images.orangeLevelEmblem, height: 100, left: -85, top: -90, width: 120, ...turned(13) },
      { image: images.orangeShapes, height: 110, left: 20, top: -130, width: 180 },
      { image: images.pinkX, height: 50, left: 220, top: -80, width: 50, ...turned(-23) },
    ],
  },
}

const styles = StyleSheet.create({
  screen: { backgroundColor: screenColors.black6, flex: 1 },
  dark: { backgroundColor: screenColors.black85 },
  column: { paddingBottom: 40 + bottomInset, paddingHorizontal: 50, paddingTop: 100 + topInset },
  head: { marginBottom: 15, marginTop: 50 },
  decoration: { position: 'absolute' },
  text: { color: colors.onColor, fontFamily: brandFontFamily },
  title: { fontFamily: brandFontFamilyBold, ...smallCapitalsStyle(54), lineHeight: 46 },
  description: { ...paragraphStyle, marginBottom: 25, opacity: 0.8 },
  label: { ...smallCapitalsStyle(18), lineHeight: 18, marginBottom: 5 },
  level: { fontFamily: brandFontFamilyBold, ...smallCapitalsStyle(29), lineHeight: 35, marginBottom: 18 },
  hint: { color: colors.onColor, fontSize: 16, lineHeight: 19, marginTop: 55, textAlign: 'center' },
})

/** The background. On iPhones, it blurs the feed. Elsewhere, it is only dark. */
const ground =
  Platform.OS === 'ios' ? (
    <BlurView tint="dark" intensity={32} style={StyleSheet.absoluteFill} />
  ) : (
    <View style={[StyleSheet.absoluteFill, styles.dark]} />
  )
