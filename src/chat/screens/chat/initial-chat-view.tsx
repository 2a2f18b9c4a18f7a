import { StyleSheet, View } from 'react-native'
import { useFetchNewestMessages } from '@/chat/hooks/messages'
import { useIsBlocked, useLoadedUser } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { bottomInset, colors, deviceWidth } from '@/resources/theme'
import { COMPOSER_HEIGHT } from '../../components/composer/message-field-sizes'
import { messageTimeWidth } from '../../components/message-item'
import { headerStyles } from './header/header-styles'
import { HeaderTopRow } from './header/header-top-row'
import { NewestMessagePreview } from './newest-message-preview'
import { useOtherPerson } from './use-other-person'

/** The first render of a chat: only the other person and the newest message. */
export const InitialChatView = () => {
  const { userId } = useParams<'Chat'>()
  return useIsBlocked(userId) ? null : <KnownPerson userId={userId} />
}

const KnownPerson = ({ userId }: { userId: string }) => {
  const user = useOtherPerson(useLoadedUser(userId))
  useFetchNewestMessages(userId)

  return (
    <View style={styles.screen}>
      <View style={headerStyles.body}>
        <View style={headerStyles.content}>
          <HeaderTopRow user={user} isPerfectMatch={false} />
        </View>
      </View>
      <View style={styles.messages}>
        <NewestMessagePreview userId={userId} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, overflow: 'hidden' },
  messages: {
    flex: 1,
    justifyContent: 'flex-end',
    marginBottom: COMPOSER_HEIGHT + bottomInset,
    width: deviceWidth + messageTimeWidth,
  },
})
