import { useRef, useState } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { ChatLayout } from '@/chat/components/chat-layout'
import { ChatNotice } from '@/chat/components/composer/chat-notice'
import { Composer } from '@/chat/components/composer/composer'
import { useMessageComposition } from '@/chat/components/composer/message-compositions'
import { IcebreakerButton } from '@/chat/components/icebreakers/icebreaker-button'
import type { KeyboardSpaceHandle } from '@/chat/components/keyboard-space'
import type { MessageListHandle } from '@/chat/components/message-list/listed-messages'
import { GifsAndStickersPanel } from '@/chat/components/panel/gifs-and-stickers-panel'
import { Confetti } from '@/components/celebration/celebration'
import { context } from '@/context'
import { config } from '@/core/configuration'
import { useStream } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { GroupChatHeader } from '../../components/header/group-chat-header'
import { GroupActionBar } from './group-action-bar'
import { createGroupMessageActions } from './group-message-actions'
import { GroupMessages } from './group-messages'
import { usePrideConfetti } from './use-pride-confetti'
import { useSendGroupMessages } from './use-send-group-messages'

/** In points. Beyond this scroll distance, the button that scrolls to the newest message is visible. */
const FAR = 200

/** The content of a group's chat. */
export const GroupConversation = ({ isPride }: { isPride: boolean }) => {
  const params = useParams<'GroupChat'>()
  const { groupId } = params
  const composition = useMessageComposition(groupId)
  const room = useRef<KeyboardSpaceHandle>(null)
  const list = useRef<MessageListHandle>(null)
  const distance = useSharedValue(0)
  const showNewest = () => list.current?.showNewest()
  const [actions] = useState(() => createGroupMessageActions({ groupId, composition, room }))
  const isMuted = useStream(context.groupChats.selectors.userTags$).includes('muted')
  const { wasRefused, sendText, sendIcebreaker, sendSticker, sendGif, sendMedia } = useSendGroupMessages({
    groupId,
    composition,
    showNewest,
  })

  return (
    <ChatLayout
      room={room}
      composition={composition}
      header={<GroupChatHeader params={params} />}
      messages={<GroupMessages ref={list} groupId={groupId} isPride={isPride} actions={actions} distance={distance} />}
      distance={distance}
      far={FAR}
      showNewest={showNewest}
    >
      {isMuted && <ChatNotice text={strings['chat-muted-warning']} />}
      {!isMuted && wasRefused && <ChatNotice text={strings['chat-explicit-content-warning']} />}
      <GroupActionBar groupId={groupId} composition={composition} />
      <Composer
        composition={composition}
        onSend={sendText}
        onSendMedia={sendMedia}
        mediaType={config.config.enableVideoInGroupChat ? 'any' : 'photo'}
        panel={<GifsAndStickersPanel sendGif={sendGif} sendSticker={sendSticker} />}
      >
        <IcebreakerButton composition={composition} isPride={isPride} onSend={sendIcebreaker} />
      </Composer>
      {usePrideConfetti(isPride) && <Confetti />}
    </ChatLayout>
  )
}
