import { Image, StyleSheet, View } from 'react-native'
import { GradientText } from '@/components/text/gradient-text'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { brandFontFamilyBold, colors, deviceWidth, palette } from '@/resources/theme'
import type { photoHints } from './photo-hints'

const SIDE = 20
const GAP = 8
/** In points. The unit for the widths of the pictures. The large picture has 4 of these units, a small one 3. */
const part = (deviceWidth - 2 * SIDE - 3 * GAP) / 13
const large = { width: 4 * part, height: (4 * part * 4) / 3 }
const small = { width: 3 * part, height: 4 * part }

/** A hint with its example pictures, as wide as the screen. */
export const HintItem = ({ hintImages, hintTitle, hintDescription }: (typeof photoHints)[number]) => (
  <View style={styles.page}>
    <View aria-hidden style={styles.pictures}>
      {hintImages.map((picture, index) => (
        <View key={String(index)} style={styles.picture}>
          <Image source={picture} style={[styles.photo, index === 0 ? large : small]} />
          <Image source={index === 0 ? images.iconOk : images.iconClose} style={styles.marker} />
        </View>
      ))}
    </View>
    <GradientText
      role="heading"
      colors={[palette.purple, palette.darkBlue]}
      locations={[0.1, 1]}
      angle={160}
      style={styles.title}
    >
      {hintTitle}
    </GradientText>
    <Text style={styles.description}>{hintDescription}</Text>
  </View>
)

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: SIDE, width: deviceWidth },
  pictures: { alignItems: 'flex-end', flexDirection: 'row', gap: GAP, marginBottom: 30 },
  picture: { alignItems: 'center' },
  photo: { borderRadius: 10 },
  marker: { bottom: -14, height: 28, position: 'absolute', width: 28 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 24, lineHeight: 30, textAlign: 'center' },
  description: {
    color: colors.secondaryText,
    fontSize: 15,
    lineHeight: 21,
    marginTop: 8,
    textAlign: 'center',
  },
})
