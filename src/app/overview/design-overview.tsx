import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useBrandFonts } from '@/resources/fonts/use-brand-fonts'
import { brandFontFamilySemibold, colors } from '@/resources/theme'
import { ScreenLayers } from '../root/screen-layers'
import { AnimationsPage } from './animations-page'
import { ButtonsPage } from './buttons-page'
import { ChatMessagesPage } from './chat-messages-page'
import { PalettePage } from './palette-page'
import { PicturesPage } from './pictures-page'
import { ScreenExamplesPage } from './screen-examples-page'
import { SheetsPage } from './sheets-page'
import { ShopItemsPage } from './shop-items-page'
import { TotemsPage } from './totems-page'
import { TypographyPage } from './typography-page'
import { UserPhotosPage } from './user-photos-page'

const pages = {
  Palette: PalettePage,
  Type: TypographyPage,
  Buttons: ButtonsPage,
  Sheets: SheetsPage,
  Goods: ShopItemsPage,
  Screens: ScreenExamplesPage,
  People: UserPhotosPage,
  Messages: ChatMessagesPage,
  Pictures: PicturesPage,
  Animations: AnimationsPage,
  Totems: TotemsPage,
}
type PageName = keyof typeof pages
const pageNames = Object.keys(pages) as PageName[]

/** Shows the application's design elements. For development: open the web page with `?overview`. */
export const DesignOverview = () => {
  const [shown, setShown] = useState<PageName>('Palette')
  const Page = pages[shown]

  if (!useBrandFonts()) return null
  return (
    <ScreenLayers>
      <View style={styles.screen}>
        <View style={styles.tabs}>
          {pageNames.map((name) => (
            <Pressable key={name} role="tab" aria-selected={name === shown} onPress={() => setShown(name)}>
              <Text style={[styles.tab, name === shown && styles.shownTab]}>{name}</Text>
            </Pressable>
          ))}
        </View>
        <ScrollView key={shown} contentContainerStyle={styles.page}>
          <Page />
        </ScrollView>
      </View>
    </ScreenLayers>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  tabs: {
    backgroundColor: colors.brandGround,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 14,
  },
  tab: { color: colors.onColor, fontSize: 12 },
  shownTab: { color: colors.activeTab, fontFamily: brandFontFamilySemibold },
  page: { gap: 24, padding: 16 },
})
