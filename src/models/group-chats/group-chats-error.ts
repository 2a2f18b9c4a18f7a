import { errorMessageOf } from '@/core/errors'

export enum GroupChatsError {
  Unknown = 'Unknown',
  /** The user isn't allowed to write in groups, so the message wasn't sent. */
  Muted = 'Muted',
  /** The server refused a message or an edit because of its content. */
  ExplicitContent = 'ExplicitContent',
  UploadFailed = 'UploadFailed',
  /** The sign-in to the group chats failed. */
  Unauthorized = 'Unauthorized',
}

/** An error which means that the server has changed nothing. After any other error, the request may have succeeded. */
export class GroupChatsFailure extends Error {
  constructor(
    readonly type: GroupChatsError,
    cause?: unknown,
  ) {
    super(cause === undefined ? type : errorMessageOf(cause), { cause })
  }
}

export const isGroupChatsFailure = (error: unknown) => error instanceof GroupChatsFailure

export const toErrorRecord = (error: unknown) => ({
  type: error instanceof GroupChatsFailure ? error.type : GroupChatsError.Unknown,
  message: errorMessageOf(error),
})
