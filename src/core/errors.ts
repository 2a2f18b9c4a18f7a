import { isRecord } from './utilities/is-record'

const record = (value: unknown) => (isRecord(value) ? value : {})

/** The HTTP status of a failed request; nothing for any other failure. */
export const statusOf = (error: unknown) => {
  const { status } = record(error)
  return typeof status === 'number' ? status : undefined
}

/** The server has said no, and would say so again. */
export const isServerRefusal = (error: unknown) => (statusOf(error) ?? 500) < 500

/** The text of a failure, for states that keep one. */
export const errorMessageOf = (error: unknown) => {
  const { message } = record(error)
  return typeof message === 'string' ? message : String(error)
}

/** What the back end says of it: `desc` is meant for the user, `message` is more technical. Often there is neither. */
export const serverErrorTextOf = (error: unknown, field: 'desc' | 'message') => {
  const text = record(record(error).response)[field]
  return typeof text === 'string' && text !== '' ? text : undefined
}

/** What a log may hold of a failure. Never the request: its headers carry the session. */
export const errorForLog = (error: unknown) => {
  const { name, response } = record(error)
  return {
    name: typeof name === 'string' ? name : undefined,
    message: errorMessageOf(error),
    status: statusOf(error),
    response,
  }
}

/** The same for records whose fields are texts. */
export const errorText = (error: unknown) => JSON.stringify(errorForLog(error))
