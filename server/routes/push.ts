import { isRecord } from '@/core/utilities/is-record'
import { fieldsIn, textIn } from '../requests/input'
import { Refusal } from '../requests/refusal'
import type { Routes } from '../transport/routes'
import { userOfBearer } from '../world/service-tokens'

/** The device-token service: one address for all its methods. */
export const pushRoutes: Routes = {
  'POST /': ({ world, request, body }) => {
    const user = userOfBearer(world, request, 'streaming')
    if (!user) throw new Refusal(401, 'No streaming token, or it is over')
    world.deviceCalls.push({ method: textIn(body, 'method'), userId: user.id, params: fieldsIn(body, 'params') })
    return { jsonrpc: '2.0', id: isRecord(body) ? body.id : null, result: true }
  },
}
