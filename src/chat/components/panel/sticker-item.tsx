import { useEffect, useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import type { AnimationMethods } from '@/components/animation/animation'
import { tick } from '@/platform/touch/haptics'
import { scaleSize } from '@/resources/theme'
import { Sticker } from '../stickers/sticker'
import { getStickerName } from '../stickers/sticker-name'
import { useStickerSource } from '../stickers/use-sticker-source'
import { itemSize } from './gif-panel-sizes'

const PLAY_DELAY = 500
const HOLD_TIME = 300

interface StickerItemProps {
  /** The pack and the file, such as "pride/flag.png". */
  sticker: string
  onSelect: (sticker: string) => void
}

/** A sticker in the panel. The user can send it as soon as it is loaded. A long press plays its animation. */
export const StickerItem = ({ sticker, onSelect }: StickerItemProps) => {
  const { source, reportDamage } = useStickerSource(sticker)
  const player = useRef<AnimationMethods>(null)
  const isHeld = useRef(false)
  const isThere = source !== undefined

  useEffect(() => {
    if (!isThere) return
    const timer = setTimeout(() => player.current?.play(), PLAY_DELAY)
    return () => clearTimeout(timer)
  }, [isThere])

  return (
    <Pressable
      role="button"
      aria-label={getStickerName(sticker)}
      disabled={!isThere}
      delayLongPress={HOLD_TIME}
      onPress={() => onSelect(sticker)}
      onLongPress={() => {
        isHeld.current = true
        tick()
        player.current?.play()
      }}
      onPressOut={() => {
        if (isHeld.current) player.current?.reset()
        isHeld.current = false
      }}
      style={styles.item}
    >
      <Sticker ref={player} source={source} reportDamage={reportDamage} style={styles.sticker} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  item: { height: itemSize, padding: scaleSize(8), width: itemSize },
  sticker: { flex: 1 },
})
