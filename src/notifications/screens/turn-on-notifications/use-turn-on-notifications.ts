import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useRef } from 'react'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { enteredForeground$ } from '@/core/foreground'
import { updateNotificationPermission } from '@/models/notifications/notification-permission'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { askToAllowNotifications } from '@/platform/pushes/ask-to-allow-notifications'
import { hasNotificationsPermission } from '@/platform/pushes/notification-permission'

/** Lets the user turn on notifications, and closes the screen after the user has decided. */
export const useTurnOnNotifications = () => {
  const { onComplete } = useParams<'TurnOnNotifications'>() ?? {}
  const closeScreen = useCloseScreen()
  const isAsked = useRef(false)
  const isOver = useRef(false)

  useFocusEffect(useCallback(() => onComplete, [onComplete]))

  const close = (areNotificationsEnabled: boolean) => {
    isOver.current = true
    void updateNotificationPermission({ areNotificationsEnabled, lastSeenTime: Date.now() })
    closeScreen()
  }

  /**
   * Checks whether notifications are now allowed. Call this when the user may have decided, for instance after the
   * system's dialog.
   */
  const takeAnswer = useEffectEvent(async () => {
    const areEnabled = await hasNotificationsPermission()
    if (isOver.current) return
    if (areEnabled) Annals.trackEvent(AnnalsEvents.EnableNotifications, { screen: 'TurnOnNotifications' })
    if (areEnabled || isAsked.current) close(areEnabled)
    else void updateNotificationPermission({ areNotificationsEnabled: false, lastSeenTime: Date.now() })
  })
  useEffect(() => {
    const returning = enteredForeground$.subscribe(() => void takeAnswer())
    return () => returning.unsubscribe()
  }, [])

  return {
    dismiss: () => close(false),
    turnOn: async () => {
      isAsked.current = true
      if (await askToAllowNotifications()) await takeAnswer()
    },
  }
}
