import { StyleSheet, View } from 'react-native'
import { useFreshMessages } from '@/chat/hooks/messages'
import { useIsBlocked, useKnownUser } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { bottomInset, colors, deviceWidth } from '@/resources/theme'
import { COMPOSER } from '../../components/composer/field-sizes'
import { messageTimeWidth } from '../../components/message-item'
import { headerLook } from './header/header-look'
import { HeaderTopRow } from './header/header-top-row'
import { LastMessage } from './last-message'
import { usePerson } from './use-person'

/** What a chat shows as it opens: who it is, and the last message. The others are read meanwhile. */
export const KnownChat = () => {
  const { userId } = useParams<'Chat'>()
  return useIsBlocked(userId) ? null : <KnownPerson userId={userId} />
}

const KnownPerson = ({ userId }: { userId: string }) => {
  const user = usePerson(useKnownUser(userId))
  useFreshMessages(userId)

  return (
    <View style={styles.screen}>
      <View style={headerLook.body}>
        <View style={headerLook.content}>
          <HeaderTopRow user={user} isPerfectMatch={false} />
        </View>
      </View>
      <View style={styles.messages}>
        <LastMessage userId={userId} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, overflow: 'hidden' },
  messages: {
    flex: 1,
    justifyContent: 'flex-end',
    marginBottom: COMPOSER + bottomInset,
    width: deviceWidth + messageTimeWidth,
  },
})
