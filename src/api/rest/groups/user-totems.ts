import { get, post, put } from '../leaves'
import { path } from '../path'
import type { TotemChange, TotemFriendship, TotemOutfits, TotemState, UserTotem } from '../records'

export const userTotems = (userId: string) => ({
  ...get<Partial<UserTotem>>(() => path`/users/${userId}/totems`),
  ...put((body: TotemChange) => ({ to: path`/users/${userId}/totems`, body })),
  skins: get<{ skins: { id: string; available: boolean }[] }>(() => path`/users/${userId}/totems/skins`),
  outfits: get<TotemOutfits>(() => path`/users/${userId}/totems/outfits`),
  known: {
    ...get<{ totemIds: string[] }>(() => path`/users/${userId}/totems/known`),
    ...post((body: { totemId: string }) => ({ to: path`/users/${userId}/totems/known`, body })),
  },
  // These two say "totem".
  state: get<TotemState>(() => path`/users/${userId}/totem/state`),
  friendship: get<TotemFriendship>(() => path`/users/${userId}/totem/friendship`),
})
