import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { enteredForeground$ } from '@/core/foreground'
import { updateNotificationPermission } from '@/models/notifications/notification-permission'
import { hasNotificationsPermission } from '@/platform/pushes/notification-permission'

/** Tracks if the user has turned notifications on or off in the phone's settings. */
export const useTrackNotificationPermission = () => {
  const wereEnabled = useRef(true)

  useFocusEffect(
    useCallback(() => {
      const learn = async () => {
        wereEnabled.current = await hasNotificationsPermission()
      }
      const compare = async () => {
        const areEnabled = await hasNotificationsPermission()
        const hasChanged = areEnabled !== wereEnabled.current
        wereEnabled.current = areEnabled
        if (hasChanged) {
          const event = areEnabled ? AnnalsEvents.EnableNotifications : AnnalsEvents.DisableNotifications
          Annals.trackEvent(event, { screen: 'DisableNotifications' })
        }
        await updateNotificationPermission({ areNotificationsEnabled: areEnabled })
      }

      void learn()
      const returning = enteredForeground$.subscribe(() => void compare())
      return () => returning.unsubscribe()
    }, []),
  )
}
