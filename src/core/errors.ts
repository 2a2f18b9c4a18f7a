import { isRecord } from './utilities/is-record'

const record = (value: unknown) => (isRecord(value) ? value : {})

/** The HTTP status of an error response, or undefined for any other error. */
export const statusOf = (error: unknown) => {
  const { status } = record(error)
  return typeof status === 'number' ? status : undefined
}

/** Whether the server has refused the request. In this case, a retry would usually fail, too. */
export const isServerRefusal = (error: unknown) => (statusOf(error) ?? 500) < 500

export const errorMessageOf = (error: unknown) => {
  const { message } = record(error)
  return typeof message === 'string' ? message : String(error)
}

/**
 * Returns the error text in the server's response, or undefined if the response has no such text. `desc` is for the
 * user, and `message` is more technical.
 */
export const serverErrorTextOf = (error: unknown, field: 'desc' | 'message') => {
  const text = record(record(error).response)[field]
  return typeof text === 'string' && text !== '' ? text : undefined
}

/** The part of an error that may be logged. A request is left out, because it may contain the session token. */
export const errorForLog = (error: unknown) => {
  const { name, response } = record(error)
  return {
    name: typeof name === 'string' ? name : undefined,
    message: errorMessageOf(error),
    status: statusOf(error),
    response,
  }
}

/** The result of `errorForLog` as JSON. */
export const errorText = (error: unknown) => JSON.stringify(errorForLog(error))
