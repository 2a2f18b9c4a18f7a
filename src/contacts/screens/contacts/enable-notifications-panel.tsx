import { useEffect, useEffectEvent, useState } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { enteredForeground$ } from '@/core/foreground'
import { useIsScreenFocused } from '@/hooks'
import { updateNotificationPermission } from '@/models/notifications/notification-permission'
import type { ContactRoutes } from '@/navigation/routes'
import { askToAllowNotifications } from '@/platform/pushes/ask-to-allow-notifications'
import { hasNotificationsPermission } from '@/platform/pushes/notification-permission'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'

interface EnableNotificationsPanelProps {
  /** The name of the screen with the panel, for analytics. */
  screen: ContactRoutes
  /** The person in the panel's text. The user would miss messages from this person. */
  userName?: string
}

/** Asks the user to turn on notifications. Hidden while they are on. */
export const EnableNotificationsPanel = ({ screen, userName }: EnableNotificationsPanelProps) => {
  const [areOn, setAreOn] = useState(true)
  const isFocused = useIsScreenFocused()

  // biome-ignore lint/correctness/useExhaustiveDependencies: checks again when the screen gains or loses focus
  useEffect(() => void hasNotificationsPermission().then(setAreOn), [isFocused])

  const takeAnswer = useEffectEvent(async () => {
    const areOnNow = await hasNotificationsPermission()
    if (areOnNow !== areOn) {
      Annals.trackEvent(areOnNow ? AnnalsEvents.EnableNotifications : AnnalsEvents.DisableNotifications, { screen })
    }
    setAreOn(areOnNow)
    void updateNotificationPermission({ areNotificationsEnabled: areOnNow })
  })
  useEffect(() => {
    if (!isFocused) return
    const returning = enteredForeground$.subscribe(() => void takeAnswer())
    return () => returning.unsubscribe()
  }, [isFocused])

  const turnOn = async () => {
    if (await askToAllowNotifications()) await takeAnswer()
  }

  if (areOn) return null
  return (
    <Pressable role="button" onPress={turnOn} style={({ pressed }) => [styles.bar, pressed && styles.pressed]}>
      <Text numberOfLines={2} style={styles.title}>
        {userName ? formatString(strings['enable-notifications-from'], userName) : strings['enable-notifications']}
      </Text>
      <View style={styles.button}>
        <Image source={images.bell} resizeMode="contain" style={styles.bell} />
        <Text style={styles.label}>{strings['turn-on']}</Text>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: palette.screaminGreen,
    flexDirection: 'row',
    marginBottom: scaleSizeByHeight(20),
    paddingHorizontal: scaleSize(14),
    paddingVertical: scaleSize(10),
  },
  pressed: { opacity: 0.8 },
  title: { flex: 1, fontFamily: brandFontFamilySemibold, fontSize: scaleSize(14), lineHeight: scaleSize(18) },
  button: {
    alignItems: 'center',
    backgroundColor: colors.background,
    borderRadius: scaleSize(15),
    flexDirection: 'row',
    height: scaleSize(30),
    marginLeft: scaleSize(12),
    paddingHorizontal: scaleSize(12),
  },
  bell: { height: scaleSize(16), marginRight: scaleSize(4), width: scaleSize(16) },
  label: { fontFamily: brandFontFamilySemibold, fontSize: scaleSize(13) },
})
