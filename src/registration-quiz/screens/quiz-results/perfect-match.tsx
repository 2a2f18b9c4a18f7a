import { type ColorValue, Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilyMedium, colors, palette, screenColors } from '@/resources/theme'

interface PerfectMatchProps {
  name?: string
  image?: string
  isHidden?: boolean
  /** The colour of the rim around the heart. */
  badgeColor: ColorValue
  /** The colour of the texts. */
  color?: ColorValue
}

/** Shows which totem fits a given totem best. */
export const PerfectMatch = ({ name, image, isHidden, badgeColor, color = colors.onColor }: PerfectMatchProps) => (
  <View style={styles.block}>
    <Text style={[styles.label, { color }]}>{strings['your-perfect-match']}</Text>
    <Text style={[styles.name, { color }]}>{name}</Text>
    <View style={[styles.ring, styles.outerRing]}>
      <View style={[styles.ring, styles.innerRing]}>
        <View style={[styles.ring, styles.disc]}>
          <TotemPicture image={image} name={name} size={DISC * 0.86} isHidden={isHidden} />
        </View>
        <View style={[styles.badge, { backgroundColor: badgeColor }]}>
          <View style={[styles.ring, styles.heartGround]}>
            <Image aria-hidden source={images.pinkHeartIcon} resizeMode="contain" style={styles.heart} />
          </View>
        </View>
      </View>
    </View>
  </View>
)

const DISC = 190
const HEART_DISC = 65
const RIM = 6
const circle = (size: number) => ({ borderRadius: size / 2, height: size, width: size })

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  label: { fontFamily: brandFontFamilyMedium, fontSize: 18, lineHeight: 22 },
  name: { fontFamily: brandFontFamilyBold, fontSize: 34, lineHeight: 40, marginBottom: 16 },
  ring: { alignItems: 'center', backgroundColor: screenColors.white05, justifyContent: 'center' },
  outerRing: circle(275),
  innerRing: circle(250),
  disc: { ...circle(DISC), backgroundColor: palette.white2 },
  badge: { ...circle(HEART_DISC + 2 * RIM), padding: RIM, position: 'absolute', right: 14, top: 8 },
  heartGround: { ...circle(HEART_DISC), backgroundColor: palette.white2 },
  heart: { height: 34, width: 38 },
})
