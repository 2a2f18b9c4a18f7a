import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { TextLink } from '@/components/text/text-link'
import { MultiLineText } from '@/platform/views/plain-views'
import { brandFontFamily, palette, scaleSize } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'
import { QuoteView } from '../quote/quote-view'
import { LinkPreviewContent } from './link-preview-content'
import { openLink } from './open-link'
import { splitAtLinks } from './split-at-links'

interface TextMessageProps {
  message: ShownMessage
  text: string
  openSender?: () => void
}

const EM_SPACE = '\u2003'

const Words = ({ text, isOwn }: { text: string; isOwn: boolean }) => {
  const style = [styles.text, isOwn && styles.ownText]
  const end = isOwn ? EM_SPACE : ''
  const parts = splitAtLinks(text)
  if (parts.length === 1) return <MultiLineText style={style}>{text + end}</MultiLineText>

  const withLinks = parts.map((part, place) =>
    place % 2 === 0 ? (
      part
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text have neither ids nor state
      <TextLink key={place} onPress={() => openLink(part)} style={isOwn ? styles.ownLink : styles.link}>
        {part}
      </TextLink>
    ),
  )
  return (
    <Text style={style}>
      {withLinks}
      {end}
    </Text>
  )
}

export const TextMessage = ({ message, text, openSender }: TextMessageProps) => {
  const { isOwn, quote, sender, linkPreview } = message
  const words = <Words text={text} isOwn={isOwn} />
  if (!quote && !sender && !linkPreview) return words

  return (
    <View>
      {quote && <QuoteView quote={quote} lineStyle={styles.quotedLine} style={styles.quote} />}
      {sender && (
        <Pressable role="button" onPress={openSender}>
          <Text numberOfLines={1} style={styles.sender}>
            {sender.name}
          </Text>
        </Pressable>
      )}
      {words}
      {linkPreview && <LinkPreviewContent preview={linkPreview} isOwn={isOwn} />}
    </View>
  )
}

const styles = StyleSheet.create({
  text: {
    color: palette.fiord,
    fontFamily: brandFontFamily,
    fontSize: scaleSize(16),
    lineHeight: scaleSize(22),
    paddingHorizontal: scaleSize(10),
    paddingVertical: scaleSize(6),
  },
  ownText: { color: palette.white },
  link: { color: palette.darkBlue },
  ownLink: { color: palette.white, textDecorationLine: 'underline' },
  /** The quote has a dark background, because its text isn't readable on a light one. */
  quote: {
    backgroundColor: palette.daisyBush,
    borderRadius: 6,
    margin: scaleSize(4),
    marginBottom: 0,
    padding: scaleSize(6),
  },
  quotedLine: { color: palette.gray },
  sender: {
    color: palette.fiord,
    fontSize: scaleSize(14),
    lineHeight: scaleSize(19),
    marginBottom: -scaleSize(4),
    paddingHorizontal: scaleSize(10),
    paddingTop: scaleSize(6),
  },
})
