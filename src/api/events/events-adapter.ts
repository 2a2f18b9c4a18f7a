import type { ServerEventFrame } from '@/api/rest/records'

/** What has happened. `type` is one of `WsEventType`, or a name that this version doesn't know. */
export interface WsEvent {
  type: string
  payload: unknown
}

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && Object.keys(value).length === 0)

/** Senders differ in how they name the two members. */
export const eventsAdapter = ({ label, type, payload, details }: ServerEventFrame): WsEvent => ({
  type: label || type || '',
  payload: details !== undefined && isEmpty(payload) ? details : payload,
})
