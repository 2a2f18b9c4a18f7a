import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useStickers } from '@/chat/hooks/icebreakers-and-stickers'
import { context } from '@/context'
import { StickerType } from '@/core/enums'
import { repeatUntilDone } from '@/core/retries'
import { colors, scaleSize } from '@/resources/theme'
import { GifPanelPlaceholder } from './gif-panel-placeholder'
import { gifPanelHeight } from './gif-panel-sizes'
import { type GifPanelTab, GifPanelTabs } from './gif-panel-tabs'
import { GifsList } from './gifs-list'
import { StickerItem } from './sticker-item'

/** In place of a caption, for a picture that nobody searched for. */
const NO_CAPTION = '📈'

const allTabs: GifPanelTab[] = ['gif', ...Object.values(StickerType)]

/** The host and the path: whoever gets the picture loads it from there. */
const placeOf = (address: string) => address.replace(/^\w+:\/\//, '').replace(/[?#].*$/, '')

interface GifsAndStickersPanelProps {
  /** Host and path of an animated picture, and what may stand beneath it. */
  sendGif: (place: string, caption: string) => void
  /** "pack/file". Without it there are only animated pictures. */
  sendSticker?: (sticker: string) => void
}

/** Stands in the keyboard's place. */
export const GifsAndStickersPanel = ({ sendGif, sendSticker }: GifsAndStickersPanelProps) => {
  const shown = sendSticker ? allTabs : allTabs.slice(0, 1)
  const [tab, setTab] = useState<GifPanelTab>(sendSticker ? StickerType.Rainbow : 'gif')
  const stickers = useStickers()
  useEffect(() => {
    const reading = repeatUntilDone(context.constants.actions.fetchStickersConfig, undefined).subscribe()
    return () => reading.unsubscribe()
  }, [])

  return (
    <View style={styles.panel}>
      <GifPanelTabs shown={shown} selected={tab} onSelect={setTab} />
      {tab === 'gif' ? (
        <GifsList onSelect={(address, text) => sendGif(placeOf(address), text || NO_CAPTION)} />
      ) : (
        <ScrollView key={tab} showsVerticalScrollIndicator={false} contentContainerStyle={styles.stickers}>
          {Object.keys(stickers).length === 0 && <GifPanelPlaceholder />}
          {sendSticker &&
            stickers[tab]?.map((name) => <StickerItem key={name} sticker={`${tab}/${name}`} onSelect={sendSticker} />)}
        </ScrollView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: colors.background, height: gifPanelHeight, paddingTop: scaleSize(6) },
  stickers: { flexDirection: 'row', flexWrap: 'wrap' },
})
