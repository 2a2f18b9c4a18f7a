import { addHttpScheme, getServiceHosts } from '../hosts'
import type { Level, LogRecord } from './log-entry'

const address = process.env.EXPO_PUBLIC_LOG_INTAKE_URL ?? `${addHttpScheme(getServiceHosts().logs)}/v1/input`
const headers = { 'Content-Type': 'application/json', 'DD-API-KEY': process.env.EXPO_PUBLIC_LOG_INTAKE_KEY ?? '' }

/** The log intake takes one record per request. */
export const Datadog = {
  async log(status: Level, { product, userId, ...record }: LogRecord) {
    const body = JSON.stringify({
      service: record.service,
      message: record.message,
      hostname: product,
      status,
      appVersion: record.appVersion,
      connectionType: record.connectionType,
      connectionEffectiveType: record.connectionEffectiveType,
      device: record.device,
      os: record.os,
      user: userId,
      uuid: record.uuid,
      payload: record.payload,
    })
    try {
      const answer = await fetch(address, { method: 'POST', headers, body })
      await answer.text() // unread, it would keep the connection for itself
    } catch {
      // A record that can't be sent is lost. Telling of it here would only make another one.
    }
  },
}
