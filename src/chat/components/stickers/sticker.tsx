import type { Ref } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Animation, type AnimationMethods } from '@/components/animation/animation'
import { BasePicture } from '@/components/photo/base-picture'
import { palette } from '@/resources/theme'
import type { useStickerSource } from './use-sticker-source'

type StickerProps = ReturnType<typeof useStickerSource> & {
  /** Plays an animated sticker once, as soon as it is loaded. */
  autoPlay?: boolean
  /** A ref to play and reset an animated sticker. */
  ref?: Ref<AnimationMethods>
  /** The name for screen readers. Not needed if a view around the sticker has a name. */
  label?: string
  style?: StyleProp<ViewStyle>
}

/** A sticker, or a spinner until it is loaded. */
export const Sticker = ({ source, reportDamage, autoPlay, ref, label, style }: StickerProps) => (
  <View role={label ? 'img' : undefined} aria-label={label} style={[styles.place, style]}>
    {source === undefined && <ActivityIndicator color={palette.mauve} />}
    {typeof source === 'string' && (
      <BasePicture source={source} contentFit="contain" onError={reportDamage} style={styles.sticker} />
    )}
    {typeof source === 'object' && <Animation ref={ref} source={source} autoPlay={autoPlay} style={styles.sticker} />}
  </View>
)

const styles = StyleSheet.create({
  place: { justifyContent: 'center' },
  sticker: { height: '100%', width: '100%' },
})
