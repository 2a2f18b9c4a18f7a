import { Fragment, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { LinkLikeButton } from '@/account/components/link-like-button'
import { SETTINGS_PADDING } from '@/account/components/settings-padding'
import { SettingsPage } from '@/account/components/settings-page'
import { SettingsSeparator } from '@/account/components/settings-separator'
import { CustomSwitch } from '@/components/custom-switch/custom-switch'
import { SpokenText } from '@/components/text/spoken-text'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { LoadState, outcomeOf } from '@/core/framework'
import { useStream } from '@/hooks'
import type { NotificationSubscriptionType, NotificationsState } from '@/models/notifications/notifications-state'
import { strings } from '@/resources/strings'
import { colors, palette } from '@/resources/theme'
import { notificationSwitchGroups } from './notification-switch-groups'

const isPending = (state: NotificationsState) =>
  state.notificationSubscriptionsLoadState === LoadState.Pending ||
  state.notificationSubscriptionsUpdateState === LoadState.Pending

const fetchSubscriptions = () => context.notifications.actions.fetchNotificationSubscriptions()

/** Turns types of notifications on or off. Ignores changes while a request is running. */
const turn = async (types: readonly NotificationSubscriptionType[], isOn: boolean) => {
  const { actions, store } = context.notifications
  if (isPending(store.notifications.state)) return
  const subscriptions = Object.fromEntries(types.map((type) => [type, isOn ? 1 : 0]))
  const outcome = await outcomeOf(actions.updateNotificationSubscriptions, { subscriptions })
  if (outcome === 'failed') fetchSubscriptions()
}

/** Lets the user choose which notifications to receive. */
export const NotificationsConfigScreen = () => {
  const state = useStream(context.notifications.store.notifications$)
  const { notificationSubscriptions: subscriptions, notificationSubscriptionsLoadState: loadState } = state
  const isUnknown = Object.keys(subscriptions).length === 0
  useEffect(fetchSubscriptions, [])

  return (
    <SettingsPage
      title={strings['profile-settings-main-edit-notifications']}
      subtitle={strings['profile-settings-main-edit-notifications-subtitle']}
    >
      <View aria-busy={isUnknown} style={isUnknown && styles.unknown}>
        {notificationSwitchGroups.map(({ label, types }, index) => (
          <Fragment key={label}>
            {index > 0 && <SettingsSeparator />}
            <View style={styles.row}>
              <Text style={styles.label}>{label}</Text>
              <CustomSwitch
                label={label}
                value={types.some((type) => subscriptions[type] === 1)}
                onChange={(isOn) => turn(types, isOn)}
              />
            </View>
          </Fragment>
        ))}
      </View>
      {loadState === LoadState.Rejected && (
        <View style={styles.failure}>
          <SpokenText style={styles.reason}>{strings['notification-settings-unread']}</SpokenText>
          <LinkLikeButton title={strings['try-again-button']} onPress={fetchSubscriptions} />
        </View>
      )}
      {isPending(state) && <View style={StyleSheet.absoluteFill} />}
    </SettingsPage>
  )
}

const styles = StyleSheet.create({
  unknown: { opacity: 0.4 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingHorizontal: SETTINGS_PADDING,
  },
  label: { color: palette.oxfordBlue, flexShrink: 1, fontSize: 16, lineHeight: 19 },
  failure: { alignItems: 'center', marginTop: 16, paddingHorizontal: SETTINGS_PADDING },
  reason: { color: colors.secondaryText, fontSize: 15, lineHeight: 20, textAlign: 'center' },
})
