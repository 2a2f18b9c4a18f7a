import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useStream } from '@/hooks'
import { brandFontFamilySemibold, colors, palette, scaleSize, smallCapitalsStyle } from '@/resources/theme'
import { currentTabSubject, Tabs } from './current-tab'
import { UnreadBadge } from './unread-badge'

interface HeaderNavButtonProps {
  name: string
  unread: number
  tab: Tabs
  onPress: () => void
}

/** One of the header's tabs for chats, likes and matches. */
export const HeaderNavButton = ({ name, unread, tab, onPress }: HeaderNavButtonProps) => {
  const active = useStream(currentTabSubject) === tab

  return (
    <Pressable
      role="button"
      aria-label={unread > 0 ? `${name}, ${unread}` : name}
      aria-pressed={active}
      accessibilityState={{ selected: active }} // describes the state on phones, where `aria-pressed` has no effect
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        tab === Tabs.Contacts && styles.first,
        tab === Tabs.Matches && styles.last,
        active && styles.active,
        pressed && !active && styles.pressed,
      ]}
    >
      {unread > 0 && (
        <View style={styles.badge}>
          <UnreadBadge
            unreadCount={unread}
            containerStyle={!active && styles.inactiveBadge}
            color={active ? undefined : colors.onColor}
          />
        </View>
      )}
      <Text numberOfLines={1} style={[styles.label, active && styles.activeLabel]}>
        {name}
      </Text>
    </Pressable>
  )
}

const radius = scaleSize(10)

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: colors.background,
    flex: 1,
    flexDirection: 'row',
    height: scaleSize(40),
    justifyContent: 'center',
  },
  first: { borderBottomLeftRadius: radius, borderTopLeftRadius: radius },
  last: { borderBottomRightRadius: radius, borderTopRightRadius: radius },
  active: { backgroundColor: palette.electricViolet },
  pressed: { backgroundColor: palette.blueChalk },
  badge: { marginRight: scaleSize(4) },
  inactiveBadge: { backgroundColor: palette.electricViolet },
  label: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilySemibold,
    ...smallCapitalsStyle(scaleSize(18)),
  },
  activeLabel: { color: colors.onColor },
})
