import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { GroupMemberAvatar } from '@/group-chats/components/group-member-avatar'
import type { GroupMember } from '@/models/group-chats/group-members'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, hitSlop, scaleSize } from '@/resources/theme'

interface MembersListItemProps {
  member?: GroupMember
  isCurrentUser: boolean
  navigateToChat: (member: GroupMember) => void
  openReportModal: (member: GroupMember) => void
}

export const memberRowHeight = scaleSize(68)

/** A row with one member. The user's own row can't be pressed. */
export const MembersListItem = memo((props: MembersListItemProps) => {
  const { member, isCurrentUser, navigateToChat, openReportModal } = props
  if (!member) return null
  const { name, age, isVerified, pronouns = [] } = member

  return (
    <View style={styles.row}>
      <PressableInScrollView
        role={isCurrentUser ? undefined : 'button'}
        aria-label={[name, age, pronouns.join('/')].filter(Boolean).join(', ')}
        disabled={isCurrentUser}
        onPress={() => navigateToChat(member)}
        style={({ pressed }) => [styles.person, pressed && styles.pressed]}
      >
        <GroupMemberAvatar member={member} width={scaleSize(48)} />
        <View style={styles.texts}>
          <View style={styles.title}>
            <Text numberOfLines={1} style={styles.name}>
              {name && age ? `${name},` : name}
            </Text>
            {Boolean(age) && <Text style={styles.age}>{name ? `\u00a0${age}` : age}</Text>}
            <Image
              source={isVerified ? images.verifiedIcon : images.unverifiedIcon}
              style={[styles.mark, !isVerified && styles.faint]}
            />
          </View>
          {pronouns.length > 0 && (
            <Text numberOfLines={1} style={styles.pronouns}>
              {pronouns.join('/')}
            </Text>
          )}
        </View>
      </PressableInScrollView>
      {!isCurrentUser && (
        <PressableInScrollView
          role="button"
          aria-label={`${strings.report} ${name}`}
          hitSlop={sides}
          onPress={() => openReportModal(member)}
          style={({ pressed }) => [styles.more, pressed && styles.pressed]}
        >
          <Text style={styles.dots}>...</Text>
        </PressableInScrollView>
      )}
    </View>
  )
})

const sides = { ...hitSlop, left: 16, right: 16 }

const title = {
  color: colors.onColor,
  fontFamily: brandFontFamilySemibold,
  fontSize: scaleSize(16),
  lineHeight: scaleSize(22),
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', height: memberRowHeight, paddingRight: scaleSize(16) },
  person: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: scaleSize(12),
    height: '100%',
    paddingHorizontal: scaleSize(16),
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1 },
  title: { alignItems: 'center', flexDirection: 'row' },
  name: { ...title, flexShrink: 1 },
  age: { ...title, flexShrink: 0 },
  mark: { height: scaleSize(16), marginLeft: scaleSize(6), width: scaleSize(16) },
  faint: { opacity: 0.2 },
  pronouns: { color: colors.onColor, fontSize: scaleSize(14), lineHeight: scaleSize(18) },
  more: { alignItems: 'center', height: 44, justifyContent: 'center', width: scaleSize(28) },
  /** The three dots are at the bottom of their line, so a negative margin moves them up. */
  dots: { ...title, fontSize: scaleSize(20), marginTop: -scaleSize(10) },
})
