import { avatarAdapter } from '@/api/group-chat'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { retryForHalfMinute } from '@/core/retries'
import { latest, sideBySide, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'
import { GroupChatsError, GroupChatsFailure } from '../group-chats-error'

interface Payload extends ActionOptions {
  /** The token for the group chats. If this is missing, the token is fetched. */
  jwt?: string
}

/** Signs the user in to the group chats. Other requests through the socket wait until the user is signed in. */
export const { action: authorizeAction } = createUseCase(
  'group-chats.authorize',
  latest(async (payload: Payload, { deps, label, request }: Work<GroupChatsDeps>) => {
    const jwt = payload.jwt || (await request(() => deps.apiGetJWT(), retryForHalfMinute)).jwt
    const person = await request(() => deps.apiSignIn(jwt)).catch((error) => {
      throw new GroupChatsFailure(GroupChatsError.Unauthorized, error)
    })
    const { _id: id = '', name = '', picture = '', roles = [] } = person
    deps.setUser(label, { jwt, user: { id, name, picture: avatarAdapter(picture) ?? '', roles } })
  }),
)

/** Fetches the user's tags. With the tag "muted", the user may not write. */
export const { action: getMyTagsAction } = createUseCase(
  'group-chats.get-my-tags',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<GroupChatsDeps>) => {
    try {
      deps.setUserTags(label, { userTags: await request((me) => deps.apiGetTags(me)) })
    } catch (error) {
      // Marks the request as failed, so that new messages no longer wait for the user's tags.
      deps.setUserTags(label, {})
      throw error
    }
  }),
)

/** Removes all group-chat data of the user from the phone. */
export const { action: resetAction } = createUseCase(
  'group-chats.reset',
  sideBySide((_: ActionOptions | void, { deps, label }: Work<GroupChatsDeps>) => deps.reset(label)),
)
