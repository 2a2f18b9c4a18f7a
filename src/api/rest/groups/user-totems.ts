import { answerOf, flag, key, listOf, or, recordOf, someOf, text } from '@/core/utilities/reading'
import { createGetEndpoint, createPostEndpoint, createPutEndpoint } from '../endpoints'
import { path } from '../path'
import {
  parseTotemFriendship,
  parseTotemOutfits,
  parseTotemState,
  parseUserTotem,
  type TotemLookChange,
} from '../records'

export const userTotems = (userId: string) => ({
  ...createGetEndpoint(() => path`/users/${userId}/totems`, parseUserTotem),
  ...createPutEndpoint((body: TotemLookChange) => ({ to: path`/users/${userId}/totems`, body })),
  skins: createGetEndpoint(
    () => path`/users/${userId}/totems/skins`,
    answerOf({ skins: listOf(recordOf({ id: key, available: or(false, flag) })) }),
  ),
  outfits: createGetEndpoint(() => path`/users/${userId}/totems/outfits`, parseTotemOutfits),
  known: {
    ...createGetEndpoint(() => path`/users/${userId}/totems/known`, answerOf({ totemIds: someOf(text) })),
    ...createPostEndpoint((body: { totemId: string }) => ({ to: path`/users/${userId}/totems/known`, body })),
  },
  // These two say "totem".
  state: createGetEndpoint(() => path`/users/${userId}/totem/state`, parseTotemState),
  friendship: createGetEndpoint(() => path`/users/${userId}/totem/friendship`, parseTotemFriendship),
})
