import { memo, useRef, useState } from 'react'
import type { ViewInstance } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import type { AnimationHandle } from '@/components/animation/animation'
import { MessageReactionType } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { keepsFocus } from '@/platform/message-field'
import { strings } from '@/resources/strings'
import { MessageMenu } from '../message-menu/message-menu'
import type { Frame } from '../message-menu/places'
import { Toast } from '../message-menu/toast'
import type { MessageRowProps, ShownMessage } from '../message-row-props'
import { Bubble } from './bubble'
import { Marks } from './marks'
import { messageStyles } from './message-styles'
import { otherWays } from './other-ways'
import { useMessageGesture } from './use-message-gesture'

const MENU_TIME = 600
const REPORT_TIME = 300

/** What a tap opens: photos and videos that have been sent. */
const viewerOf = ({ body, delivery }: ShownMessage) => {
  if (delivery !== 'sent') return
  if (body.kind === 'photo') return () => Navigator.navigate(RootRoutes.PhotoMessageModal, body.viewer)
  if (body.kind === 'video') return () => Navigator.navigate(RootRoutes.VideoMessageModal, body.viewer)
}

/** One message. It is drawn again only when something of it changes. */
export const MessageRow = memo(({ message, isLastOfRun, actions }: MessageRowProps) => {
  const { key, body, delivery, isOwn, reaction } = message
  const { react, report, openSender } = actions
  const isFailed = delivery === 'failed'
  const isIcebreaker = body.kind === 'icebreaker'
  const view = useRef<ViewInstance>(null)
  const player = useRef<AnimationHandle>(null)
  const [menuFrame, setMenuFrame] = useState<Frame>()
  const [isCopied, setIsCopied] = useState(false)

  const openMenu = () => view.current?.measureInWindow((x, y, width, height) => setMenuFrame({ x, y, width, height }))
  const takeBack = react && !isOwn && reaction ? () => react(key, undefined) : undefined
  const openOwnOrReact = isOwn || react ? openMenu : report && (() => report(key))
  const onHold = isIcebreaker && !isOwn ? undefined : openOwnOrReact
  const openViewer = viewerOf(message)
  const onTap = body.kind === 'sticker' ? () => player.current?.play() : openViewer
  const { gesture, moving } = useMessageGesture({
    isAside: isFailed && !isIcebreaker,
    isEnabled: !isFailed,
    onReply: () => actions.reply(key),
    onHold,
    holdTime: !isOwn && report ? REPORT_TIME : MENU_TIME,
    onTap,
    isDimmed: openViewer !== undefined,
    onDoubleTap: react && !isOwn ? () => react(key, reaction ? undefined : MessageReactionType.redHeart) : undefined,
  })

  return (
    <>
      <Animated.View
        ref={view}
        {...keepsFocus}
        {...otherWays({ onTap, onHold })}
        accessible={body.kind !== 'support' && !message.sender} // else what is in it is reached by itself
        style={[messageStyles(message), moving]}
      >
        <GestureDetector gesture={gesture}>
          <Bubble
            message={message}
            isLastOfRun={isLastOfRun}
            openSender={openSender && (() => openSender(key))}
            player={player}
          />
        </GestureDetector>
        <Marks message={message} onErrorPress={openMenu} onReactionPress={takeBack} />
      </Animated.View>
      {menuFrame && (
        <MessageMenu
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
})
