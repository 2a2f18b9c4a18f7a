/** Thrown by anything that answers a request; `desc` can be shown to the user. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly desc = message,
  ) {
    super(message)
  }
}

export const createErrorResponse = (status: number, message: string, desc = message) =>
  Response.json({ message, desc }, { status })
