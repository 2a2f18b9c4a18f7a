import { isRecord } from '@/core/utilities/is-record'
import { parseNumberField, parseRecordListField, parseTextField } from '../requests/parse-fields'
import { type Routes, requireSession } from '../transport/routes'
import { findUserBySession } from '../world/sessions'

export const notificationRoutes: Routes = {
  'POST /notifications/addresses/:me': requireSession(({ me, body }) => {
    const address = parseTextField(body, 'address')
    if (!me.pushAddresses.includes(address)) me.pushAddresses.push(address)
  }),
  'POST /notifications/addresses/:me/delete': requireSession(({ me, body }) => {
    const address = parseTextField(body, 'address')
    me.pushAddresses = me.pushAddresses.filter((other) => other !== address)
  }),
  'PUT /notifications/cloudmessages/badges/:me': requireSession(() => {}),
  'GET /notifications/subscriptions/:me/cloudmessages': requireSession(({ me }) => ({
    subscriptions: me.subscriptions,
  })),
  'PATCH /notifications/subscriptions/:me/cloudmessages': requireSession(({ me, body }) => {
    if (!isRecord(body)) return
    for (const key of Object.keys(body)) me.subscriptions[key] = parseNumberField(body, key)
  }),
}

/** The routes for analytics events, for reports about people, and for viewed photos and videos. */
export const reportRoutes: Routes = {
  'POST /annals/user-report': requireSession(({ world, me, body }) => {
    world.reports.push({ userId: me.id, report: body })
  }),
  'POST /annals/:event': ({ world, request, params, body }) => {
    world.annals.push({
      event: params.event ?? '',
      userId: findUserBySession(world, request.headers.get('authorization'))?.id,
      fields: body,
    })
  },
  'POST /media/views/:me': requireSession(({ world, body }) => {
    world.mediaViews.push(...parseRecordListField(body, 'views'))
  }),
}

export const logServiceRoutes: Routes = {
  'POST /v1/input': ({ world, body }) => {
    world.logs.push(body)
  },
}
