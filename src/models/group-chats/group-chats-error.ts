import { errorMessageOf } from '@/core/errors'

export enum GroupChatsError {
  Unknown = 'Unknown',
  /** The user may not write; nothing was sent. */
  Muted = 'Muted',
  /** The service refused what the message says. */
  ExplicitContent = 'ExplicitContent',
  UploadFailed = 'UploadFailed',
  /** The group chats didn't take the sign-in. */
  Unauthorized = 'Unauthorized',
}

/** What was asked for hasn't been done. Of any other failure nobody knows: it may be that only the answer was lost. */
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
