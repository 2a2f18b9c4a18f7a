import { useCallback, useRef, useState } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { ReportModal } from '@/components/report/report-modal'
import type { SheetMethods } from '@/components/sheet/sheet'
import { useCurrentUserId } from '@/hooks'
import { dialogResource } from '@/models/messages/messages-api'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { UserProfile } from '@/models/users/users-api'
import { ChatLayout } from '../../components/chat-layout'
import { ChatNotice } from '../../components/composer/chat-notice'
import { Composer } from '../../components/composer/composer'
import { useMessageComposition } from '../../components/composer/message-compositions'
import { IcebreakerButton } from '../../components/icebreakers/icebreaker-button'
import type { KeyboardSpaceHandle } from '../../components/keyboard-space'
import type { MessageListHandle } from '../../components/message-list/listed-messages'
import { GifsAndStickersPanel } from '../../components/panel/gifs-and-stickers-panel'
import { ChatActionBar } from './chat-action-bar'
import { createDialogMessageActions } from './dialog-message-actions'
import { DialogMessages } from './dialog-messages'
import { ChatHeader } from './header/chat-header'
import { PerfectMatchTimer } from './perfect-match-timer'
import { useFailedMessageAlerts } from './use-failed-message-alerts'
import { useGoBack } from './use-go-back'
import { useSendDialogMessages } from './use-send-dialog-messages'
import type { useWritingRights } from './use-writing-rights'

/** In points. Beyond this scroll distance, the button that scrolls to the newest message is visible. */
const FAR = 30

interface ConversationProps {
  user: UserProfile
  rights: ReturnType<typeof useWritingRights>
}

/** The content of a one-to-one chat. */
export const Conversation = ({ user, rights }: ConversationProps) => {
  const { id: userId, name: username } = user
  const { isPerfectMatch, haveBothWritten, mayWrite, notice } = rights
  const composition = useMessageComposition(userId)
  const room = useRef<KeyboardSpaceHandle>(null)
  const list = useRef<MessageListHandle>(null)
  const reportSheet = useRef<SheetMethods>(null)
  const distance = useSharedValue(0)
  const showNewest = () => list.current?.showNewest()
  const openReportModal = useCallback(() => reportSheet.current?.present(), [])
  const follow = useFailedMessageAlerts(username)
  const { sendText, sendIcebreaker, sendSticker, sendGif, sendMedia } = useSendDialogMessages({
    user,
    composition,
    mayWrite,
    showNewest,
    follow,
  })

  const [actions] = useState(() => createDialogMessageActions({ userId, composition, room, follow }))

  return (
    <ChatLayout
      room={room}
      composition={composition}
      header={<ChatHeader user={user} isPerfectMatch={isPerfectMatch} openReportModal={openReportModal} />}
      messages={<DialogMessages ref={list} userId={userId} actions={actions} distance={distance} />}
      distance={distance}
      far={FAR}
      showNewest={showNewest}
    >
      {notice && <ChatNotice text={notice} />}
      <ChatActionBar userId={userId} username={username} composition={composition} />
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
        leave={useGoBack()}
      />
    </ChatLayout>
  )
}
