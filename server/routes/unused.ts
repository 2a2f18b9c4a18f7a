import type { Routes } from '../transport/routes'
import { requireSession } from '../transport/routes'

const nothing = requireSession(() => {})
const nobody = requireSession(() => [])

/** Calls that exist, though nobody uses them at present. */
export const unusedRoutes: Routes = {
  'GET /users/:me/settings': nothing,
  'PATCH /users/:me/settings': nothing,
  'GET /users/:me/preferences': nothing,
  'PUT /users/:me/preferences': nothing,
  'GET /users/:me/roles': nobody,
  'GET /users/:me/search-filters': nothing,
  'PATCH /users/:me/search-filters': nothing,
  'GET /users/:me/aliases/users': nobody,
  'PATCH /users/:me/aliases/users': nothing,
  'POST /users/:me/devices': nothing,
  'GET /users/:me/tags/vowels': nobody,
  'GET /users/:me/taggers/:tag': nobody,
  'GET /users/targeted/:me/:other/tags': nobody,
  'DELETE /users/targeted/:me/:other/tags/:tag': nothing,
  'GET /users/:me/grid': nobody,
}
