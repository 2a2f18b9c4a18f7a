import { useEffect, useState } from 'react'
import { Image, Pressable, StyleSheet, TextInput, View } from 'react-native'
import { LongList } from '@/components/long-list/long-list'
import { BasePicture } from '@/components/photo/base-picture'
import { Text } from '@/components/text/text'
import { useStream } from '@/hooks'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, palette, scaleSize } from '@/resources/theme'
import { GifPanelPlaceholder } from './gif-panel-placeholder'
import { itemSize } from './gif-panel-sizes'
import { createGifSearch, type Gif } from './gif-search'

interface GifsListProps {
  /** Called with the GIF's URL, and the text that the user has searched for. */
  onSelect: (address: string, text: string) => void
}

export const GifsList = ({ onSelect }: GifsListProps) => {
  const [search] = useState(() => createGifSearch())
  const [text, setText] = useState('')
  const gifs = useStream(search.gifs$)

  useEffect(() => {
    search.find()
    return search.stop
  }, [search])

  const changeText = (next: string) => {
    setText(next)
    if (next.trim()) search.find(next.trim())
    else search.clear()
  }

  return (
    <LongList
      data={gifs ?? []}
      numColumns={3}
      rowSize={itemSize}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <GifItem gif={item} onSelect={(address) => onSelect(address, text.trim())} />}
      extraData={text}
      onEndReached={search.loadMore}
      onEndReachedThreshold={0.1}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={<SearchField text={text} onChangeText={changeText} />}
      ListEmptyComponent={gifs ? NothingFound : GifPanelPlaceholder}
    />
  )
}

const SearchField = ({ text, onChangeText }: { text: string; onChangeText: (text: string) => void }) => (
  <View style={styles.search}>
    <TextInput
      value={text}
      onChangeText={onChangeText}
      allowFontScaling={false}
      autoCorrect={false}
      returnKeyType="search"
      aria-label={strings['search-gifs']}
      style={styles.field}
    />
    {text === '' && <Image source={images.searchByGiphy} resizeMode="contain" style={styles.attribution} />}
  </View>
)

const NothingFound = () => <Text style={styles.nothing}>{strings['no-gifs-found']}</Text>

const GifItem = ({ gif, onSelect }: { gif: Gif; onSelect: (address: string) => void }) => {
  const small = gif.images?.fixed_height_small?.url
  const whole = gif.images?.downsized?.url
  if (!small || !whole) return <View style={styles.item} />

  return (
    <Pressable role="button" aria-label={gif.title || strings.gifs} onPress={() => onSelect(whole)} style={styles.item}>
      <BasePicture source={small} contentFit="cover" recyclingKey={gif.id} style={styles.picture} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  search: { justifyContent: 'center', marginBottom: scaleSize(6), marginHorizontal: scaleSize(14) },
  field: {
    borderColor: palette.purple,
    borderRadius: scaleSize(16),
    borderWidth: 1,
    color: colors.text,
    fontFamily: brandFontFamily,
    fontSize: scaleSize(14),
    height: scaleSize(32),
    outlineColor: palette.electricViolet,
    paddingHorizontal: scaleSize(12),
    paddingVertical: 0,
  },
  attribution: { height: scaleSize(16), left: scaleSize(12), pointerEvents: 'none', position: 'absolute' },
  nothing: { color: colors.secondaryText, fontSize: scaleSize(14), marginTop: scaleSize(24), textAlign: 'center' },
  item: { borderColor: colors.background, borderWidth: 0.5, height: itemSize, width: itemSize },
  picture: { backgroundColor: palette.paperWhite, flex: 1 },
})
