import { addHttpScheme, getServiceHosts } from '../hosts'
import type { Level, LogRecord } from './log-entry'

const address = process.env.EXPO_PUBLIC_LOG_INTAKE_URL ?? `${addHttpScheme(getServiceHosts().logs)}/v1/input`
const headers = { 'Content-Type': 'application/json', 'DD-API-KEY': process.env.EXPO_PUBLIC_LOG_INTAKE_KEY ?? '' }

/** Sends a log record to the log service. Each request contains one record. */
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
      await answer.text() // the connection stays in use until the whole response is read
    } catch {
      // A record that can't be sent is lost. Logging the error would only create another record.
    }
  },
}
