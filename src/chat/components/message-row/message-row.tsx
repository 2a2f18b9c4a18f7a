import isEqual from 'fast-deep-equal'
import { memo, useRef, useState } from 'react'
import type { AnimationMethods } from '@/components/animation/animation'
import { MessageReactionType } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import type { MessageBounds } from '../message-menu/menu-position'
import { MessageMenuModal } from '../message-menu/message-menu-modal'
import { Toast } from '../message-menu/toast'
import type { MessageRowProps, ShownMessage } from '../message-row-props'
import { MessageBubble } from '../messages/message-bubble'
import { MessageMarks } from '../messages/message-marks'
import { getMessageStyles } from '../messages/message-styles'
import { getAccessibilityProps } from './accessibility-props'
import { MessagePressBox, type MessagePressBoxHandle } from './message-press-box'

/** In ms. How long the user has to press a message to open its menu. */
const MENU_TIME = 600
/** In ms. How long the user has to press another person's message to report it. */
const REPORT_TIME = 300

/** Returns a function that opens the photo or video. Undefined for other messages, and until the message is sent. */
const viewerOf = ({ body, delivery }: ShownMessage) => {
  if (delivery !== 'sent') return
  if (body.kind === 'photo') return () => Navigator.navigate(RootRoutes.PhotoMessageModal, body.viewer)
  if (body.kind === 'video') return () => Navigator.navigate(RootRoutes.VideoMessageModal, body.viewer)
}

/** A message with its gestures and menu. New props only rerender it if their content has changed. */
export const MessageRow = memo(({ message, isLastOfRun, actions }: MessageRowProps) => {
  const { key, body, delivery, isOwn, reaction } = message
  const { react, report, openSender } = actions
  const isFailed = delivery === 'failed'
  const isIcebreaker = body.kind === 'icebreaker'
  const box = useRef<MessagePressBoxHandle>(null)
  const player = useRef<AnimationMethods>(null)
  const [menuFrame, setMenuFrame] = useState<MessageBounds>()
  const [isCopied, setIsCopied] = useState(false)

  const openMenu = () => box.current?.measure(setMenuFrame)
  const takeBack = react && !isOwn && reaction ? () => react(key, undefined) : undefined
  const openOwnOrReact = isOwn || react ? openMenu : report && (() => report(key))
  const onHold = isIcebreaker && !isOwn ? undefined : openOwnOrReact
  const onReply = () => actions.reply(key)
  const onSenderPress = openSender && (() => openSender(key))
  const openViewer = viewerOf(message)
  const onTap = body.kind === 'sticker' ? () => player.current?.play() : openViewer

  return (
    <>
      <MessagePressBox
        ref={box}
        isAside={isFailed && !isIcebreaker}
        isEnabled={!isFailed}
        onReply={onReply}
        onHold={onHold}
        holdTime={!isOwn && report ? REPORT_TIME : MENU_TIME}
        onTap={onTap}
        isDimmed={openViewer !== undefined}
        onDoubleTap={
          react && !isOwn ? () => react(key, reaction ? undefined : MessageReactionType.redHeart) : undefined
        }
        access={getAccessibilityProps(message, {
          onTap,
          onHold,
          onReply: isFailed ? undefined : onReply,
          openSender: onSenderPress,
        })}
        beside={<MessageMarks message={message} onErrorPress={openMenu} onReactionPress={takeBack} />}
        style={getMessageStyles(message)}
      >
        <MessageBubble message={message} isLastOfRun={isLastOfRun} openSender={onSenderPress} player={player} />
      </MessagePressBox>
      {menuFrame && (
        <MessageMenuModal
          message={message}
          frame={menuFrame}
          actions={actions}
          onClose={() => setMenuFrame(undefined)}
          onCopy={() => setIsCopied(true)}
        />
      )}
      {isCopied && <Toast text={strings['text-copied']} onEnd={() => setIsCopied(false)} />}
    </>
  )
}, isEqual)
