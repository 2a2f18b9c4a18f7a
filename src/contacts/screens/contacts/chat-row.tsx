import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { UserPhoto } from '@/components/photo/user-photo'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { UnreadBadge } from '@/contacts/components/unread-badge'
import type { UserDetails } from '@/models/people/user-details'
import { Icon } from '@/platform/views/icon'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, palette, scaleSize } from '@/resources/theme'
import { CHAT_ROW_PHOTO_SIZE, CONTACTS_LIST_ITEM_MARGIN_LEFT, ITEM_HEIGHT } from './row-layout'

export interface ChatRowProps {
  user: UserDetails
  name?: string
  isVerified?: boolean
  text: string
  unread?: number
  /** Whether the other person waits for a reply. */
  isYourTurn?: boolean
  /** An element after the name, such as a timer. Its own style has to move it to the right edge. */
  pill?: ReactNode
  /** An element on top of the photo, such as a ring. */
  ring?: ReactNode
  onPress: () => void
}

/** A row in the list of chats: a person's photo and name, and a text, such as the newest message. */
export const ChatRow = ({
  user,
  name,
  isVerified,
  text,
  unread = 0,
  isYourTurn,
  pill,
  ring,
  onPress,
}: ChatRowProps) => (
  <PressableInScrollView
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <UserPhoto user={user} width={CHAT_ROW_PHOTO_SIZE} />
    {unread > 0 && (
      <View style={styles.badge}>
        <UnreadBadge unreadCount={unread} maxValue={9} />
      </View>
    )}
    <View style={styles.texts}>
      <View style={styles.title}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {isVerified && verifiedMark}
        {isYourTurn && <Text style={styles.yourTurn}>{strings['your-turn']}</Text>}
        {pill}
      </View>
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </View>
    {ring}
  </PressableInScrollView>
)

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: ITEM_HEIGHT,
    paddingLeft: CONTACTS_LIST_ITEM_MARGIN_LEFT,
    paddingRight: scaleSize(14),
  },
  pressed: { backgroundColor: palette.blueChalk },
  badge: {
    alignItems: 'flex-end',
    bottom: (ITEM_HEIGHT - CHAT_ROW_PHOTO_SIZE) / 2 - scaleSize(2),
    left: CONTACTS_LIST_ITEM_MARGIN_LEFT,
    position: 'absolute',
    width: CHAT_ROW_PHOTO_SIZE + scaleSize(4),
  },
  texts: { flex: 1, marginLeft: scaleSize(12) },
  title: { alignItems: 'center', flexDirection: 'row', gap: scaleSize(8) },
  name: { flexShrink: 1, fontFamily: brandFontFamilySemibold, fontSize: scaleSize(16), lineHeight: scaleSize(22) },
  verified: { height: scaleSize(16), marginLeft: -scaleSize(3), width: scaleSize(16) },
  yourTurn: {
    backgroundColor: palette.blueChalk,
    borderRadius: scaleSize(10),
    color: palette.daisyBush,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(11),
    lineHeight: scaleSize(20),
    marginLeft: 'auto',
    overflow: 'hidden',
    paddingHorizontal: scaleSize(8),
  },
  text: { color: colors.secondaryText, fontSize: scaleSize(14), lineHeight: scaleSize(18) },
})

/** All rows share this element, so that scrolling doesn't render it again. */
const verifiedMark = <Icon source={images.verifiedIcon} style={styles.verified} />
