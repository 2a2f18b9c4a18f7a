import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SheetMethods } from '@/components/sheet/sheet'
import { context } from '@/context'
import { GroupChatHeader } from '@/group-chats/components/header/group-chat-header'
import { useCloseIfGroupMissing } from '@/group-chats/components/use-close-if-group-missing'
import { useStream } from '@/hooks'
import type { GroupMember } from '@/models/group-chats/group-members'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { colors } from '@/resources/theme'
import { LeaveMuteGroupModal } from './leave-mute-group-modal'
import { MembersList } from './members-list'
import { ReportGroupModal } from './report-group-modal'

/** The screen with the members of a group. */
export const GroupInfoScreen = () => {
  const params = useParams<'GroupInfo'>()
  const { groupId } = params
  const [reported, setReported] = useState<GroupMember>()
  const reportSheet = useRef<SheetMethods>(null)
  const groupSheet = useRef<SheetMethods>(null)
  useCloseIfGroupMissing(useStream(context.groupChats.selectors.groupDetails$(groupId)) !== undefined)

  const openReportModal = (member: GroupMember) => {
    setReported(member)
    reportSheet.current?.present()
  }

  return (
    <View style={styles.screen}>
      <GroupChatHeader
        params={params}
        onBackPress={Navigator.pop}
        disableHeaderPress
        openLeaveMuteModal={() => groupSheet.current?.present()}
      />
      <MembersList groupId={groupId} navigateToChat={navigateToChat} openReportModal={openReportModal} />
      <ReportGroupModal groupId={groupId} member={reported} bottomSheetRef={reportSheet} />
      <LeaveMuteGroupModal groupId={groupId} bottomSheetRef={groupSheet} />
    </View>
  )
}

const navigateToChat = ({ userId, name }: GroupMember) =>
  Navigator.navigate(RootRoutes.Chat, { userId, name, screen: RootRoutes.GroupInfo })

const styles = StyleSheet.create({ screen: { backgroundColor: colors.brandGround, flex: 1 } })
