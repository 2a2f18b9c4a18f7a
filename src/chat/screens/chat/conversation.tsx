import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { ReportModal } from '@/components/report/report-modal'
import type { SheetHandle } from '@/components/sheet/sheet'
import { context } from '@/core/context'
import { MessageType } from '@/core/enums'
import { useCurrentUserId } from '@/hooks'
import { dialogResource } from '@/models/messages/messages-api'
import type { User } from '@/models/users/users-api'
import { useParams } from '@/navigation/use-params'
import { bottomInset, colors } from '@/resources/theme'
import { Composer } from '../../components/composer/composer'
import { KeyboardRoom, type KeyboardRoomHandle } from '../../components/keyboard-room'
import type { MessageListHandle } from '../../components/message-list/listed-messages'
import { MessageList } from '../../components/message-list/message-list'
import { NewestButton } from '../../components/message-list/newest-button'
import { TimesDrag } from '../../components/message-list/times-drag'
import { DialogActionBar } from './dialog-action-bar'
import { dialogActions } from './dialog-actions'
import { DialogMessageRow } from './dialog-message-row'
import { ChatHeader } from './header/chat-header'
import { headerHeightWithPadding } from './header/header-sizes'
import { QuotaNotice } from './quota-notice'
import { useDialogComposition } from './use-dialog-composition'
import type { Exchange } from './use-exchange'
import type { useWritingRights } from './use-writing-rights'

interface ConversationProps {
  user: User
  messagesIds: readonly string[]
  exchange: Exchange
  rights: ReturnType<typeof useWritingRights>
}

export const Conversation = ({ user, messagesIds, rights }: ConversationProps) => {
  const { id: userId, name: username } = user
  const { screen } = useParams<'Chat'>()
  const composition = useDialogComposition(userId)
  const room = useRef<KeyboardRoomHandle>(null)
  const list = useRef<MessageListHandle>(null)
  const reportSheet = useRef<SheetHandle>(null)
  const openReportModal = useCallback(() => reportSheet.current?.present(), [])
  const distance = useSharedValue(0)
  const { actions, selectors } = context.messages

  const [renderMessage] = useState(() => {
    const messageActions = dialogActions({ userId, composition, room })
    return (tag: string, olderTag?: string) => (
      <DialogMessageRow userId={userId} tag={tag} olderTag={olderTag} actions={messageActions} />
    )
  })
  const askForOlder = () => {
    if (!selectors.allMessagesLoaded(userId)) actions.fetchMessages({ userId, omit: messagesIds.length })
  }
  const showNewest = () => list.current?.showNewest()

  /** What strangers are sent beyond the limit stays where it is. */
  const send = (act: () => void) => {
    if (!rights.mayWrite) return
    act()
    showNewest()
  }
  const sendText = (content: string) => {
    const { editKey, replyKey } = composition.now
    if (editKey !== undefined) actions.editMessage({ userId, tag: editKey, content })
    else if (rights.mayWrite) {
      const answer = replyKey === undefined ? {} : { replyMessageTag: replyKey, username }
      actions.sendMessage({ userId, message: { type: MessageType.Text, content }, ...answer })
      showNewest()
    } else return
    composition.finish()
  }

  return (
    <KeyboardRoom ref={room} bottom={bottomInset} style={styles.screen}>
      <View style={styles.messages}>
        <TimesDrag>
          <MessageList
            ref={list}
            keys={messagesIds}
            renderMessage={renderMessage}
            onNeedOlder={askForOlder}
            distance={distance}
          />
        </TimesDrag>
        <NewestButton distance={distance} threshold={30} onPress={showNewest} />
      </View>
      {rights.notice && <QuotaNotice text={rights.notice} />}
      <DialogActionBar userId={userId} username={username} composition={composition} />
      <Composer
        composition={composition}
        onSend={sendText}
        onSendMedia={(content) => {
          const type = content.type?.startsWith('image') ? MessageType.Photo : MessageType.Video
          send(() => actions.sendMedia({ userId, message: { type, content }, screen }))
        }}
        panel={null}
      />
      <ChatHeader user={user} isPerfectMatch={rights.isPerfectMatch} openReportModal={openReportModal} />
      <ReportModal
        userId={userId}
        userName={username}
        bottomSheetRef={reportSheet}
        reportedContent={dialogResource(useCurrentUserId(), userId)}
        dismissModal={() => reportSheet.current?.dismiss()}
        openReportModal={openReportModal}
      />
    </KeyboardRoom>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  messages: { flex: 1, marginTop: headerHeightWithPadding },
})
