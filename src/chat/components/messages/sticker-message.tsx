import type { Ref } from 'react'
import { StyleSheet } from 'react-native'
import type { AnimationMethods } from '@/components/animation/animation'
import { deviceWidth, palette } from '@/resources/theme'
import { Sticker } from '../stickers/sticker'
import { getStickerName } from '../stickers/sticker-name'
import { useStickerSource } from '../stickers/use-sticker-source'

interface StickerMessageProps {
  sticker: string
  player?: Ref<AnimationMethods>
}

/** A message with a sticker. An animated sticker plays once when it appears. */
export const StickerMessage = ({ sticker, player }: StickerMessageProps) => {
  const loading = useStickerSource(sticker)

  return (
    <Sticker
      {...loading}
      ref={player}
      autoPlay
      label={getStickerName(sticker)}
      style={[styles.place, loading.source ? styles.ready : undefined]}
    />
  )
}

const SIDE = Math.ceil(0.4 * deviceWidth)

const styles = StyleSheet.create({
  place: { backgroundColor: palette.paperWhite, height: SIDE, width: SIDE },
  ready: { backgroundColor: palette.white },
})
