import { useNavigation } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { Image, StyleSheet } from 'react-native'
import { Backdrop } from '@/components/layers/backdrop'
import { CloseIcon } from '@/components/layers/close-icon'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { Text } from '@/components/text/text'
import { getGradientPoints } from '@/core/utilities/gradient-points'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import {
  brandFontFamilyHeavy,
  brandFontFamilyItalicHeavy,
  colors,
  deviceWidth,
  palette,
  scaleSize,
} from '@/resources/theme'

/** Explains what a perfect match is, and shows how many days are left until the next one. */
export const PerfectMatchBannerModal = () => {
  const { daysLeft = '0' } = useParams<'PerfectMatchBannerModal'>()
  const { goBack } = useNavigation()
  useEscapeKey(goBack)

  return (
    <Backdrop onClose={goBack} style={styles.screen}>
      <CloseIcon />
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {formatString(strings['days-until-perfect-match-title'], daysLeft)}
      </Text>
      <LinearGradient colors={[palette.purple, palette.darkBlue]} {...getGradientPoints(100)} style={styles.card}>
        <Image source={images.perfectMatchBannerDesc1} resizeMode="contain" style={[styles.picture, styles.first]} />
        <Image source={images.perfectMatchBannerDesc2} resizeMode="contain" style={styles.picture} />
        <Image source={images.perfectMatchBannerDesc3} resizeMode="contain" style={styles.picture} />
        <Text style={styles.days}>
          {strings['just-days-to-go-part1']}
          <Text style={styles.accent}>{formatString(strings['just-days-to-go-part2'], daysLeft)}</Text>
          {strings['just-days-to-go-part3']}
        </Text>
        {decorations.map(({ image, ...place }) => (
          <Image
            key={`${place.top} ${place.width}`}
            source={image}
            resizeMode="contain"
            style={[styles.decoration, place]}
          />
        ))}
      </LinearGradient>
    </Backdrop>
  )
}

const decorations = [
  { image: images.perfectMatchBall, height: scaleSize(30), left: -scaleSize(12), top: '30%', width: scaleSize(30) },
  { image: images.perfectMatchBall, height: scaleSize(20), right: -scaleSize(6), top: '12%', width: scaleSize(20) },
  { image: images.perfectMatchBall, height: scaleSize(44), right: -scaleSize(20), top: '88%', width: scaleSize(44) },
  {
    image: images.perfectMatchGlassBlueSource,
    height: scaleSize(50),
    left: -scaleSize(24),
    top: '78%',
    width: scaleSize(50),
  },
  {
    image: images.perfectMatchGlassVioletSource,
    height: scaleSize(50),
    right: -scaleSize(24),
    top: '52%',
    width: scaleSize(51),
  },
  {
    image: images.perfectMatchSpiral,
    height: scaleSize(48),
    left: -scaleSize(22),
    top: '10%',
    width: scaleSize(48),
  },
] as const

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyItalicHeavy,
    fontSize: scaleSize(42),
    lineHeight: scaleSize(44),
    marginBottom: -scaleSize(12),
    paddingHorizontal: scaleSize(6), // adds space for the italic letters, which extend beyond their line
    pointerEvents: 'none',
    textAlign: 'center',
    textTransform: 'uppercase',
    zIndex: 1,
  },
  card: {
    alignItems: 'center',
    borderRadius: 25,
    width: deviceWidth - 2 * scaleSize(24),
  },
  /** The space above the first picture. A padding of the card would also move the card's decorations on phones. */
  first: { marginTop: scaleSize(28) },
  picture: { height: scaleSize(117), marginBottom: scaleSize(10), width: scaleSize(291) },
  days: {
    color: colors.onColor,
    fontFamily: brandFontFamilyHeavy,
    fontSize: scaleSize(24),
    marginBottom: scaleSize(28),
  },
  accent: { color: palette.teal },
  decoration: { pointerEvents: 'none', position: 'absolute' },
})
