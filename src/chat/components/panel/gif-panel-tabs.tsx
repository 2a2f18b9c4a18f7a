import { Image, Pressable, ScrollView, StyleSheet } from 'react-native'
import { StickerType } from '@/core/enums'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'

export type GifPanelTab = 'gif' | StickerType

const tabs = {
  gif: { icon: images.gif, active: images.gifActive, label: strings.gifs },
  [StickerType.Rainbow]: {
    icon: images.rainbowStickers,
    active: images.rainbowStickersActive,
    label: strings['rainbow-stickers'],
  },
  [StickerType.Cartoon]: {
    icon: images.cartoonStickers,
    active: images.cartoonStickersActive,
    label: strings['cartoon-stickers'],
  },
  [StickerType.Mems]: { icon: images.memStickers, active: images.memStickersActive, label: strings['mems-stickers'] },
  [StickerType.Pride]: {
    icon: images.prideStickers,
    active: images.prideStickersActive,
    label: strings['pride-stickers'],
  },
}

interface PanelTabsProps {
  shown: readonly GifPanelTab[]
  selected: GifPanelTab
  onSelect: (tab: GifPanelTab) => void
}

export const GifPanelTabs = ({ shown, selected, onSelect }: PanelTabsProps) => (
  <ScrollView
    horizontal
    role="tablist"
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.tabs}
  >
    {shown.map((tab) => (
      <Pressable
        key={tab}
        role="tab"
        aria-label={tabs[tab].label}
        aria-selected={tab === selected}
        onPress={() => onSelect(tab)}
      >
        <Image source={tab === selected ? tabs[tab].active : tabs[tab].icon} style={styles.icon} />
      </Pressable>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, height: scaleSize(42) },
  tabs: { gap: scaleSize(10), paddingHorizontal: scaleSize(14) },
  icon: { height: scaleSize(40), width: scaleSize(40) },
})
