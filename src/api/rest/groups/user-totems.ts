import {
  listOf,
  listOrEmpty,
  parseBoolean,
  parseNonEmptyString,
  parseString,
  recordOf,
  responseParser,
  withDefault,
} from '@/core/utilities/parsing'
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
    responseParser({
      skins: listOf(recordOf({ id: parseNonEmptyString, available: withDefault(false, parseBoolean) })),
    }),
  ),
  outfits: createGetEndpoint(() => path`/users/${userId}/totems/outfits`, parseTotemOutfits),
  known: {
    ...createGetEndpoint(
      () => path`/users/${userId}/totems/known`,
      responseParser({ totemIds: listOrEmpty(parseString) }),
    ),
    ...createPostEndpoint((body: { totemId: string }) => ({ to: path`/users/${userId}/totems/known`, body })),
  },
  // The paths of `state` and `friendship` have "totem", not "totems".
  state: createGetEndpoint(() => path`/users/${userId}/totem/state`, parseTotemState),
  friendship: createGetEndpoint(() => path`/users/${userId}/totem/friendship`, parseTotemFriendship),
})
