import { HttpError } from '../requests/http-error'
import {
  isTextList,
  parseBooleanField,
  parseNumberField,
  parseOptionalField,
  parseRecordField,
  parseTextField,
  parseTextListField,
} from '../requests/parse-fields'
import { getUserInPath, type Routes, requireSession } from '../transport/routes'
import { deleteAccount } from '../world/accounts'
import { formatDuration } from '../world/format-duration'
import { countUserAction } from '../world/progress'
import { createFeedUserRecord, createOwnUserRecord, createPublicUserRecord } from '../world/records'
import { blockUser, dislikeUser, getFeed, likeUser, superlikeUser } from '../world/relations'
import { simulateLikeBack } from '../world/simulated-people'
import { addUserTag, removeUserTag } from '../world/tags'

const opinions = { like: likeUser, dislike: dislikeUser, blocked: blockUser }

const isOpinion = (tag: string): tag is keyof typeof opinions => Object.hasOwn(opinions, tag)

export const peopleRoutes: Routes = {
  'GET /users/private/:me': requireSession(({ me }) => createOwnUserRecord(me)),
  'PATCH /users/:me': requireSession(({ world, me, body }) => {
    me.name = parseOptionalField(parseTextField, body, 'name') ?? me.name
    me.about = parseOptionalField(parseTextField, body, 'about') ?? me.about
    me.pronouns = parseOptionalField(parseTextListField, body, 'pronouns') ?? me.pronouns
    me.birthday = parseOptionalField(parseTextField, body, 'birthday') ?? me.birthday
    me.mentalAge = parseOptionalField(parseNumberField, body, 'mentalAge') ?? me.mentalAge
    me.latitude = parseOptionalField(parseNumberField, body, 'latitude') ?? me.latitude
    me.longitude = parseOptionalField(parseNumberField, body, 'longitude') ?? me.longitude
    if (parseOptionalField(parseTextField, body, 'about')) countUserAction(world, me, 'write-about')
  }),
  'DELETE /users/:me': requireSession(({ world, me }) => deleteAccount(world, me)),
  'PUT /users/:me/settings': requireSession(({ me, body }) => {
    const visibility = parseRecordField(body, 'visibility')
    me.visibility = { age: parseBooleanField(visibility, 'age'), zodiac: parseBooleanField(visibility, 'zodiac') }
  }),

  'GET /users/:id/interests': requireSession((call) => getUserInPath(call, 'id').interests),
  'PUT /users/:me/interests': requireSession(({ world, me, body }) => {
    if (!isTextList(body)) throw new HttpError(400, 'A list of interests is expected')
    me.interests = body
    if (body.length > 0) countUserAction(world, me, 'choose-interests')
  }),

  'GET /users/:me/experience': requireSession(({ me: { experience, level } }) => ({ experience, level })),
  'GET /users/:me/tags': requireSession(({ me }) => me.tags),
  'GET /users/:me/tags/verification': requireSession(({ me }) => me.verification),
  'GET /users/:me/tags/experiments': requireSession(({ me }) => me.experiments),
  'GET /users/:me/tags/groupmessages': requireSession(({ me }) => me.groupTags),
  'PUT /users/:me/tags/:tag': requireSession(({ world, me, params }) => addUserTag(world, me, params.tag ?? '')),
  'DELETE /users/:me/tags/:tag': requireSession(({ world, me, params }) => removeUserTag(world, me, params.tag ?? '')),
  'POST /users/:me/actions/users.shared': requireSession(() => {}),

  'GET /users/:me/weighted': requireSession(({ world, me, query }) =>
    getFeed(world, me)
      .slice(0, Number(query.get('select') ?? 14))
      .map(createFeedUserRecord),
  ),
  'GET /users/:me/idealmatch/timeLeft': requireSession(({ me: { nextIdealMatch = 0 } }) =>
    nextIdealMatch > Date.now() ? { timeLeft: formatDuration(nextIdealMatch - Date.now()) } : {},
  ),
  'POST /users/targeted/:me/:other/tags': requireSession((call) => {
    const { world, me, body } = call
    const other = getUserInPath(call)
    const tag = parseTextField(body, 'tag')
    if (!isOpinion(tag)) throw new HttpError(400, `Unknown tag "${tag}"`)
    if (tag === 'blocked' && me.blocked.has(other.id)) throw new HttpError(409, 'Blocked already')
    opinions[tag](world, me, other)
    if (tag === 'like') simulateLikeBack(world, me, other)
  }),
  'PUT /users/:other/:me/owned/tags/personal': requireSession((call) => {
    const other = getUserInPath(call)
    if (!superlikeUser(call.world, call.me, other)) throw new HttpError(400, 'No superlikes left')
    simulateLikeBack(call.world, call.me, other)
  }),
  'POST /users/:me/actions/users.examined': requireSession(({ world, me, body }) => {
    parseTextField(body, 'user')
    countUserAction(world, me, 'visit-profile')
  }),
  'POST /dialogs/winks/:other/:me/:wink': requireSession((call) => {
    if (parseTextField(call.body, 'user') !== getUserInPath(call).id)
      throw new HttpError(400, 'The path names somebody else')
  }),

  'GET /users/:id': (call) => createPublicUserRecord(getUserInPath(call, 'id')),
}
