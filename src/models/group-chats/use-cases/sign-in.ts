import { avatarAdapter } from '@/api/group-chat'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { retryForHalfMinute } from '@/core/retries'
import { latest, sideBySide, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'
import { GroupChatsError, GroupChatsFailure } from '../group-chats-error'

interface Payload extends ActionOptions {
  /** Asked for when it is missing. */
  jwt?: string
}

/** Signs in on the connection, which then lets the requests out that have waited for it. */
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

/** What the user may not do in groups. */
export const { action: getMyTagsAction } = createUseCase(
  'group-chats.get-my-tags',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<GroupChatsDeps>) => {
    try {
      deps.setUserTags(label, { userTags: await request((me) => deps.apiGetTags(me)) })
    } catch (error) {
      deps.setUserTags(label, {}) // nobody has to wait for them any longer
      throw error
    }
  }),
)

/** Forgets the person. */
export const { action: resetAction } = createUseCase(
  'group-chats.reset',
  sideBySide((_: ActionOptions | void, { deps, label }: Work<GroupChatsDeps>) => deps.reset(label)),
)
