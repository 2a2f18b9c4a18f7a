/** Throw this to refuse a request with an HTTP status. The application may show `desc` to the user. */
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
