import type { ImageProps } from 'expo-image'
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { JumpInAnimation } from '@/components/celebration/celebration'
import { RetryingImage } from '@/components/photo/retrying-image'
import { images } from '@/resources/images'
import { deviceWidth, palette } from '@/resources/theme'

interface ShowpieceProps {
  source: ImageProps['source']
  /** A picture that is usually loaded already. It is shown until `source` has loaded. */
  placeholder?: ImageProps['placeholder']
  width: number
  height?: number
  /** The distance from the dialog's upper edge, in points. Negative if the picture begins above the edge. */
  top: number
  /** The position of the glow behind the picture. Larger values are lower. */
  glow: number
  turn?: string
  /** Whether the picture is round with a pale border, as for rooms. */
  isRound?: boolean
  /** Whether the item has just been bought. If so, the picture appears again with an animation. */
  isNew?: boolean
}

/** The large picture in a purchase dialog. */
export const PurchasePicture = ({
  source,
  placeholder,
  width,
  height = width,
  top,
  glow,
  turn = '0deg',
  isRound = false,
  isNew = false,
}: ShowpieceProps) => {
  const [hasCome, setHasCome] = useState(placeholder !== undefined)

  return (
    <>
      <Image source={images.blurGradientBackground} style={[styles.piece, styles.glow, { top: glow - GLOW_RISE }]} />
      <View style={[styles.piece, { height, top, width }]}>
        <JumpInAnimation key={String(isNew)} hasCome={hasCome}>
          <RetryingImage
            source={source}
            placeholder={placeholder}
            placeholderContentFit="contain"
            contentFit={isRound ? 'cover' : 'contain'}
            onLoadEnd={() => setHasCome(true)}
            style={[{ height, transform: [{ rotate: turn }], width }, isRound && styles.round]}
          />
        </JumpInAnimation>
      </View>
    </>
  )
}

const GLOW_RISE = 0.75 * deviceWidth

const styles = StyleSheet.create({
  // Centres the picture with `alignSelf`. With `left: '50%'`, phones would ignore the dialog's padding.
  piece: { alignSelf: 'center', pointerEvents: 'none', position: 'absolute' },
  round: { borderColor: palette.white7, borderRadius: deviceWidth, borderWidth: 5 },
  glow: { height: deviceWidth, width: deviceWidth },
})
