import { useCallback, useRef, useState } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { ReportModal } from '@/components/report/report-modal'
import type { SheetHandle } from '@/components/sheet/sheet'
import { useCurrentUserId } from '@/hooks'
import { dialogResource } from '@/models/messages/messages-api'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { User } from '@/models/users/users-api'
import { ChatFrame } from '../../components/chat-frame'
import { Composer } from '../../components/composer/composer'
import { useComposition } from '../../components/composer/compositions'
import { NoticeBand } from '../../components/composer/notice-band'
import { IcebreakerButton } from '../../components/icebreakers/icebreaker-button'
import type { KeyboardRoomHandle } from '../../components/keyboard-room'
import type { MessageListHandle } from '../../components/message-list/listed-messages'
import { GifsAndStickersPanel } from '../../components/panel/gifs-and-stickers-panel'
import { DialogActionBar } from './dialog-action-bar'
import { dialogActions } from './dialog-actions'
import { DialogMessages } from './dialog-messages'
import { ChatHeader } from './header/chat-header'
import { PerfectMatchTimer } from './perfect-match-timer'
import { useFailures } from './use-failures'
import { useSending } from './use-sending'
import { useWayBack } from './use-way-back'
import type { useWritingRights } from './use-writing-rights'

/** From how far on a way back to the newest message is offered. */
const FAR = 30

interface ConversationProps {
  user: User
  rights: ReturnType<typeof useWritingRights>
}

/** What two people write to each other, and the field for more. */
export const Conversation = ({ user, rights }: ConversationProps) => {
  const { id: userId, name: username } = user
  const { isPerfectMatch, haveBothWritten, mayWrite, notice } = rights
  const composition = useComposition(userId)
  const room = useRef<KeyboardRoomHandle>(null)
  const list = useRef<MessageListHandle>(null)
  const reportSheet = useRef<SheetHandle>(null)
  const distance = useSharedValue(0)
  const showNewest = () => list.current?.showNewest()
  const openReportModal = useCallback(() => reportSheet.current?.present(), [])
  const follow = useFailures(username)
  const { sendText, sendIcebreaker, sendSticker, sendGif, sendMedia } = useSending({
    user,
    composition,
    mayWrite,
    showNewest,
    follow,
  })

  const [actions] = useState(() => dialogActions({ userId, composition, room, follow }))

  return (
    <ChatFrame
      room={room}
      composition={composition}
      header={<ChatHeader user={user} isPerfectMatch={isPerfectMatch} openReportModal={openReportModal} />}
      messages={<DialogMessages ref={list} userId={userId} actions={actions} distance={distance} />}
      distance={distance}
      far={FAR}
      showNewest={showNewest}
    >
      {notice && <NoticeBand text={notice} />}
      <DialogActionBar userId={userId} username={username} composition={composition} />
      <Composer
        composition={composition}
        onSend={sendText}
        onSendMedia={sendMedia}
        panel={<GifsAndStickersPanel sendGif={sendGif} sendSticker={sendSticker} />}
      >
        {!isCustomerSupport(userId) && <IcebreakerButton composition={composition} onSend={sendIcebreaker} />}
      </Composer>
      {isPerfectMatch && <PerfectMatchTimer userId={userId} isWaiting={!haveBothWritten} />}
      <ReportModal
        userId={userId}
        userName={username}
        bottomSheetRef={reportSheet}
        reportedContent={dialogResource(useCurrentUserId(), userId)}
        dismissModal={() => reportSheet.current?.dismiss()}
        openReportModal={openReportModal}
        leave={useWayBack()}
      />
    </ChatFrame>
  )
}
