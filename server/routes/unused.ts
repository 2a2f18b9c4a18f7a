import type { Routes } from '../transport/routes'
import { requireSession } from '../transport/routes'

const noContent = requireSession(() => {})
const emptyList = requireSession(() => [])

/** Endpoints of the server that the application doesn't use at present. Their responses are empty. */
export const unusedRoutes: Routes = {
  'GET /users/:me/settings': noContent,
  'PATCH /users/:me/settings': noContent,
  'GET /users/:me/preferences': noContent,
  'PUT /users/:me/preferences': noContent,
  'GET /users/:me/roles': emptyList,
  'GET /users/:me/search-filters': noContent,
  'PATCH /users/:me/search-filters': noContent,
  'GET /users/:me/aliases/users': emptyList,
  'PATCH /users/:me/aliases/users': noContent,
  'POST /users/:me/devices': noContent,
  'GET /users/:me/tags/vowels': emptyList,
  'GET /users/:me/taggers/:tag': emptyList,
  'GET /users/targeted/:me/:other/tags': emptyList,
  'DELETE /users/targeted/:me/:other/tags/:tag': noContent,
  'GET /users/:me/grid': emptyList,
}
