import { map } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { type ActionOptions, createUseCase, LoadState } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, latest, type Work } from '@/core/work'
import type { NotificationsDeps } from '../notifications-reducers'
import { defaultNotificationSubscriptions, type NotificationSubscriptions } from '../notifications-state'

/** Fetches the push settings once per usage session. After an error, missing settings get their default values. */
export const { action: fetchNotificationSubscriptionsAction } = createUseCase(
  'notifications.fetch-notification-subscriptions',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<NotificationsDeps>) => {
    if (deps.getState().notificationSubscriptionsLoadState === LoadState.Fulfilled) return
    deps.setLoadState(label, { notificationSubscriptionsLoadState: LoadState.Pending })
    try {
      const { subscriptions } = await request(deps.apiGetNotificationSubscriptions)
      deps.setNotificationSubscriptions(label, {
        subscriptions,
        notificationSubscriptionsLoadState: LoadState.Fulfilled,
      })
      deps.persist()
    } catch (error) {
      const { notificationSubscriptions: held } = deps.getState()
      deps.setNotificationSubscriptions(label, {
        subscriptions: { ...defaultNotificationSubscriptions, ...held },
        notificationSubscriptionsLoadState: LoadState.Rejected,
      })
      throw error
    }
  }),
)

const isMatch = (held: NotificationSubscriptions, changed: NotificationSubscriptions) =>
  Object.entries(changed).every(([name, value]) => Reflect.get(held, name) === value)

interface SubscriptionsUpdate extends ActionOptions {
  /** The settings to change, without the others. */
  subscriptions: NotificationSubscriptions
}

/** Changes push settings optimistically. If the request fails, rolls back the change. */
export const { action: updateNotificationSubscriptionsAction } = createUseCase(
  'notifications.update-subscriptions',
  inOrder(async ({ subscriptions: changed }: SubscriptionsUpdate, work: Work<NotificationsDeps>) => {
    const { deps, label } = work
    const { notificationSubscriptions: before } = deps.getState()
    const change = (subscriptions: NotificationSubscriptions, notificationSubscriptionsUpdateState: LoadState) =>
      deps.setNotificationSubscriptions(label, {
        subscriptions: { ...deps.getState().notificationSubscriptions, ...subscriptions },
        notificationSubscriptionsUpdateState,
      })

    change(changed, LoadState.Pending)
    try {
      await makeSure(work, {
        write: (me) => deps.apiPatchNotificationSubscriptions(me, changed),
        check: (me) =>
          deps.apiGetNotificationSubscriptions(me).pipe(map(({ subscriptions }) => isMatch(subscriptions, changed))),
      })
    } catch (error) {
      change(Object.fromEntries(Object.keys(changed).map((key) => [key, before[key] ?? 0])), LoadState.Rejected)
      deps.setLoadState(label, { notificationSubscriptionsLoadState: LoadState.Initial })
      throw error
    }
    deps.setLoadState(label, { notificationSubscriptionsUpdateState: LoadState.Fulfilled })
    Annals.trackEvent(AnnalsEvents.NotificationSubscriptions, {
      userId: deps.getCurrentUserId?.() ?? '',
      subscriptions: deps.getState().notificationSubscriptions,
    })
    deps.persist()
  }),
)
