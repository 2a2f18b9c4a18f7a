import type { Ref } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Animation, type AnimationMethods } from '@/components/animation/animation'
import { BasePicture } from '@/components/photo/base-picture'
import { palette } from '@/resources/theme'
import type { useStickerSource } from './use-sticker-source'

type StickerProps = ReturnType<typeof useStickerSource> & {
  /** Once, as soon as it is there. */
  autoPlay?: boolean
  /** Plays an animated one. */
  ref?: Ref<AnimationMethods>
  /** What a screen reader calls it, where nothing around it says so. */
  label?: string
  style?: StyleProp<ViewStyle>
}

/** A sticker fitted into its place, and a wheel until it is there. */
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
