import { answerOf, flag, key, listOf, or, recordOf, someOf, text } from '@/core/utilities/reading'
import { get, post, put } from '../leaves'
import { path } from '../path'
import { type TotemChange, totemFriendship, totemOutfits, totemState, userTotem } from '../records'

export const userTotems = (userId: string) => ({
  ...get(() => path`/users/${userId}/totems`, userTotem),
  ...put((body: TotemChange) => ({ to: path`/users/${userId}/totems`, body })),
  skins: get(
    () => path`/users/${userId}/totems/skins`,
    answerOf({ skins: listOf(recordOf({ id: key, available: or(false, flag) })) }),
  ),
  outfits: get(() => path`/users/${userId}/totems/outfits`, totemOutfits),
  known: {
    ...get(() => path`/users/${userId}/totems/known`, answerOf({ totemIds: someOf(text) })),
    ...post((body: { totemId: string }) => ({ to: path`/users/${userId}/totems/known`, body })),
  },
  // These two say "totem".
  state: get(() => path`/users/${userId}/totem/state`, totemState),
  friendship: get(() => path`/users/${userId}/totem/friendship`, totemFriendship),
})
