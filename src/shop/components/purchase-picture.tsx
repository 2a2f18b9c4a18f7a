import type { ImageProps } from 'expo-image'
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { JumpInAnimation } from '@/components/celebration/celebration'
import { RetryingImage } from '@/components/photo/retrying-image'
import { images } from '@/resources/images'
import { deviceWidth, palette } from '@/resources/theme'

interface ShowpieceProps {
  source: ImageProps['source']
  /** Is there already, and stands in until the source has loaded. */
  placeholder?: ImageProps['placeholder']
  width: number
  height?: number
  /** Measured from the upper edge of the box, above which it rises. */
  top: number
  /** How far the glow behind it reaches into the box. */
  glow: number
  turn?: string
  /** A photo rather than a thing: it gets a pale rim. */
  isRound?: boolean
  /** It jumps for joy: it has just been bought. */
  isNew?: boolean
}

/** What is for sale, large and alive. */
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
  // Phones would take "left: '50%'" of the box without its padding.
  piece: { alignSelf: 'center', pointerEvents: 'none', position: 'absolute' },
  round: { borderColor: palette.white7, borderRadius: deviceWidth, borderWidth: 5 },
  glow: { height: deviceWidth, width: deviceWidth },
})
