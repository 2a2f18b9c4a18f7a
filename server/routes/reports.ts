import { isRecord } from '@/core/utilities/is-record'
import { numberIn, recordsIn, textIn } from '../requests/input'
import { type Routes, signedIn } from '../transport/routes'
import { userOfSession } from '../world/sessions'

export const notificationRoutes: Routes = {
  'POST /notifications/addresses/:me': signedIn(({ me, body }) => {
    const address = textIn(body, 'address')
    if (!me.pushAddresses.includes(address)) me.pushAddresses.push(address)
  }),
  'POST /notifications/addresses/:me/delete': signedIn(({ me, body }) => {
    const address = textIn(body, 'address')
    me.pushAddresses = me.pushAddresses.filter((other) => other !== address)
  }),
  'PUT /notifications/cloudmessages/badges/:me': signedIn(() => {}),
  'GET /notifications/subscriptions/:me/cloudmessages': signedIn(({ me }) => ({ subscriptions: me.subscriptions })),
  'PATCH /notifications/subscriptions/:me/cloudmessages': signedIn(({ me, body }) => {
    if (!isRecord(body)) return
    for (const key of Object.keys(body)) me.subscriptions[key] = numberIn(body, key)
  }),
}

/** What the application reports about its use. Only a report of another user wants to know that it has arrived. */
export const reportRoutes: Routes = {
  'POST /annals/user-report': signedIn(({ world, me, body }) => {
    world.reports.push({ userId: me.id, report: body })
  }),
  'POST /annals/:event': ({ world, request, params, body }) => {
    world.annals.push({
      event: params.event ?? '',
      userId: userOfSession(world, request.headers.get('authorization'))?.id,
      fields: body,
    })
  },
  'POST /media/views/:me': signedIn(({ world, body }) => {
    world.mediaViews.push(...recordsIn(body, 'views'))
  }),
}

export const logRoutes: Routes = {
  'POST /v1/input': ({ world, body }) => {
    world.logs.push(body)
  },
}
