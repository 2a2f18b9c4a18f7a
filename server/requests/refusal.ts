/** Thrown by anything that answers a request; `desc` can be shown to the user. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly desc = message,
  ) {
    super(message)
  }
}

export const refusalAnswer = (status: number, message: string, desc = message) =>
  Response.json({ message, desc }, { status })
