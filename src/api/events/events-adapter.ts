import type { ServerEventFrame } from '@/api/rest/records'

/** A server event. `type` is a `WsEventType`, or an unknown name from a newer version of the server. */
export interface WsEvent {
  type: string
  payload: unknown
}

const isEmpty = (value: unknown) =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && Object.keys(value).length === 0)

/** Converts a frame to a server event. Some frames have `type` and `details` in place of `label` and `payload`. */
export const eventsAdapter = ({ label, type, payload, details }: ServerEventFrame): WsEvent => ({
  type: label || type || '',
  payload: details !== undefined && isEmpty(payload) ? details : payload,
})
