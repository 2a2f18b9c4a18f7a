import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { getMediaSource } from '@/api/media'
import { BasePicture } from '@/components/photo/base-picture'
import { Text } from '@/components/text/text'
import { formatString, strings } from '@/resources/strings'
import { colors, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { Quote } from '../message-row-props'
import { Sticker } from '../stickers/sticker'
import { useStickerSource } from '../stickers/use-sticker-source'

interface QuoteViewProps {
  quote: Quote
  /** The line above the quoted text. By default, "Reply to" with the author's name. */
  title?: string
  titleStyle?: StyleProp<TextStyle>
  lineStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** A quoted message, in a reply or above the message field. */
export const QuoteView = ({ quote, title, titleStyle, lineStyle, style }: QuoteViewProps) => {
  const { author, line, picture, sticker } = quote

  return (
    <View style={[styles.quote, style]}>
      <View style={styles.rule} />
      {picture && <BasePicture source={getMediaSource(picture)} style={styles.picture} />}
      {sticker && <QuotedSticker sticker={sticker} />}
      <View style={styles.texts}>
        {(title ?? author) !== undefined && (
          <Text numberOfLines={1} style={[styles.title, titleStyle]}>
            {title ?? formatString(strings['reply-to'], author ?? '')}
          </Text>
        )}
        <Text numberOfLines={1} style={lineStyle}>
          {line}
        </Text>
      </View>
    </View>
  )
}

/** A sticker that doesn't play its animation. */
const QuotedSticker = ({ sticker }: { sticker: string }) => (
  <Sticker {...useStickerSource(sticker)} style={[styles.picture, styles.sticker]} />
)

const PICTURE = scaleSizeByHeight(32)

const styles = StyleSheet.create({
  quote: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: scaleSize(8), overflow: 'hidden' },
  rule: { alignSelf: 'stretch', backgroundColor: palette.mauve, borderRadius: 1, width: 2 },
  picture: { backgroundColor: palette.paperWhite, borderRadius: 4, height: PICTURE, width: PICTURE },
  sticker: { backgroundColor: colors.transparent },
  texts: { flexShrink: 1 },
  title: { color: palette.mauve },
})
