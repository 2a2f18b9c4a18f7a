import { isRecord } from '@/core/utilities/is-record'
import { HttpError } from '../requests/http-error'

export class RpcError extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message)
  }
}

export const createUnauthorizedError = () => new RpcError(-32001, 'Unauthorized')

export type RpcMethods<Context> = Record<string, (params: Record<string, unknown>, context: Context) => unknown>

const failure = (error: unknown) => {
  if (error instanceof RpcError) return { code: error.code, message: error.message }
  if (error instanceof HttpError) return { code: -32602, message: error.message }
  console.error(error)
  return { code: -32603, message: 'Internal error' }
}

export const handleRpcCall = async <Context>(methods: RpcMethods<Context>, record: unknown, context: Context) => {
  const id = isRecord(record) ? record.id : null
  try {
    if (!isRecord(record) || typeof record.method !== 'string') throw new RpcError(-32600, 'Invalid request')
    const method = Object.hasOwn(methods, record.method) ? methods[record.method] : undefined
    if (!method) throw new RpcError(-32601, `No method "${record.method}"`)
    const params = isRecord(record.params) ? record.params : {}
    return { jsonrpc: '2.0', id, result: await method(params, context) }
  } catch (error) {
    return { jsonrpc: '2.0', id, error: failure(error) }
  }
}
