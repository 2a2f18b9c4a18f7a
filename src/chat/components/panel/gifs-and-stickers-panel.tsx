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

/** The caption of a GIF that the user has chosen without a search. */
const NO_CAPTION = '📈'

const allTabs: GifPanelTab[] = ['gif', ...Object.values(StickerType)]

/** Returns a URL without its scheme and parameters. */
const placeOf = (address: string) => address.replace(/^\w+:\/\//, '').replace(/[?#].*$/, '')

interface GifsAndStickersPanelProps {
  /** `place` is the GIF's URL without "https://". `caption` is the text of the search, or `NO_CAPTION`. */
  sendGif: (place: string, caption: string) => void
  /** Called with the sticker, such as "pride/flag.png". Without this function, the panel only has GIFs. */
  sendSticker?: (sticker: string) => void
}

/** The panel with GIFs and stickers. It replaces the keyboard. */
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
