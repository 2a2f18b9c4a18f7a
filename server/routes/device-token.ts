import { isRecord } from '@/core/utilities/is-record'
import { HttpError } from '../requests/http-error'
import { parseRecordField, parseTextField } from '../requests/parse-fields'
import type { Routes } from '../transport/routes'
import { findUserByBearerToken } from '../world/service-tokens'

/** The route of the device-token service. It uses JSON-RPC, so all methods have the same URL. */
export const deviceTokenRoutes: Routes = {
  'POST /': ({ world, request, body }) => {
    const user = findUserByBearerToken(world, request, 'streaming')
    if (!user) throw new HttpError(401, 'No streaming token, or it is over')
    world.deviceCalls.push({
      method: parseTextField(body, 'method'),
      userId: user.id,
      params: parseRecordField(body, 'params'),
    })
    return { jsonrpc: '2.0', id: isRecord(body) ? body.id : null, result: true }
  },
}
