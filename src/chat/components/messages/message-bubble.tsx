import type { ReactElement, Ref } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import type { AnimationMethods } from '@/components/animation/animation'
import { ScreenReaderText, StaticView } from '@/platform/views/plain-views'
import { strings } from '@/resources/strings'
import { palette, scaleSize } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'
import { BubbleGradient } from './bubble-gradient'
import { CustomerSupportMessage } from './customer-support-message'
import { GifMessage } from './gif-message'
import { IcebreakerMessage } from './icebreaker-message'
import { PhotoMessage } from './photo-message'
import { SenderPhoto } from './sender-photo'
import { MAX_BUBBLE_WIDTH, SENDER_PHOTO_SIZE } from './sizes'
import { StickerMessage } from './sticker-message'
import { TextMessage } from './text-message'
import { VideoMessage } from './video-message'

interface BubbleProps {
  message: ShownMessage
  isLastOfRun?: boolean
  openSender?: () => void
  /** A ref to play an animated sticker. */
  player?: Ref<AnimationMethods>
}

const Body = ({ message, openSender, player }: BubbleProps): ReactElement => {
  const { body } = message
  switch (body.kind) {
    case 'photo':
      return <PhotoMessage message={message} picture={body.picture} />
    case 'video':
      return <VideoMessage message={message} picture={body.picture} />
    case 'gif':
      return <GifMessage address={body.address} />
    case 'sticker':
      return <StickerMessage sticker={body.sticker} player={player} />
    case 'support':
      return <CustomerSupportMessage message={message} body={body} />
    case 'text':
    case 'card':
    case 'icebreaker':
      return <TextMessage message={message} text={body.text} openSender={openSender} />
  }
}

/** The content of a message. In groups, the sender's photo can be next to it. */
export const MessageBubble = (props: BubbleProps) => {
  const { message, isLastOfRun = true, openSender } = props
  const { body, isOwn, sender, ground, linkPreview } = message
  if (body.kind === 'icebreaker') return <IcebreakerMessage text={body.text} />

  const hasWords = 'text' in body
  const hasPicture = !hasWords || body.kind === 'support' || linkPreview !== undefined
  const bubble = (
    <StaticView
      style={[
        styles.bubble,
        hasWords && (isOwn ? styles.own : sender ? styles.inGroup : styles.incoming),
        hasPicture && styles.cut,
        ground && styles.onGround,
      ]}
    >
      {isOwn && <ScreenReaderText label={strings.you} />}
      {ground && body.kind === 'text' && <BubbleGradient colors={ground} />}
      <Body {...props} />
    </StaticView>
  )
  if (isOwn || !sender) return bubble
  return (
    <StaticView style={[styles.beside, !isLastOfRun && styles.withoutFace]}>
      {isLastOfRun && (
        <Pressable role="button" aria-label={sender.name} onPress={openSender}>
          <SenderPhoto picture={sender.picture} />
        </Pressable>
      )}
      {bubble}
    </StaticView>
  )
}

const GAP = scaleSize(7)

const styles = StyleSheet.create({
  bubble: { borderRadius: 10, maxWidth: MAX_BUBBLE_WIDTH },
  /** Cuts off content at the round corners. Only used if necessary, because it makes rendering slower. */
  cut: { overflow: 'hidden', position: 'relative' },
  onGround: { position: 'relative', zIndex: 0 },
  incoming: { backgroundColor: palette.blueChalk },
  own: { backgroundColor: palette.electricViolet },
  inGroup: { backgroundColor: palette.paperWhite },
  beside: { alignItems: 'flex-end', flexDirection: 'row', gap: GAP },
  withoutFace: { paddingLeft: SENDER_PHOTO_SIZE + GAP },
})
