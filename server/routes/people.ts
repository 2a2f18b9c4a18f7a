import { fieldsIn, flagIn, isTexts, numberIn, sent, textIn, textsIn } from '../requests/input'
import { Refusal } from '../requests/refusal'
import { type Routes, signedIn, userIn } from '../transport/routes'
import { deleteAccount } from '../world/accounts'
import { likeBackLater } from '../world/lively'
import { countDeed } from '../world/progress'
import { feedRecord, ownRecord, publicRecord } from '../world/records'
import { block, dislike, feedOf, like, superlike } from '../world/relations'
import { setTag, unsetTag } from '../world/tags'
import { durationOf } from '../world/time'

const opinions = { like, dislike, blocked: block }

const isOpinion = (tag: string): tag is keyof typeof opinions => Object.hasOwn(opinions, tag)

export const peopleRoutes: Routes = {
  'GET /users/private/:me': signedIn(({ me }) => ownRecord(me)),
  'PATCH /users/:me': signedIn(({ world, me, body }) => {
    me.name = sent(textIn, body, 'name') ?? me.name
    me.about = sent(textIn, body, 'about') ?? me.about
    me.pronouns = sent(textsIn, body, 'pronouns') ?? me.pronouns
    me.birthday = sent(textIn, body, 'birthday') ?? me.birthday
    me.mentalAge = sent(numberIn, body, 'mentalAge') ?? me.mentalAge
    me.latitude = sent(numberIn, body, 'latitude') ?? me.latitude
    me.longitude = sent(numberIn, body, 'longitude') ?? me.longitude
    if (sent(textIn, body, 'about')) countDeed(world, me, 'write-about')
  }),
  'DELETE /users/:me': signedIn(({ world, me }) => deleteAccount(world, me)),
  'PUT /users/:me/settings': signedIn(({ me, body }) => {
    const visibility = fieldsIn(body, 'visibility')
    me.visibility = { age: flagIn(visibility, 'age'), zodiac: flagIn(visibility, 'zodiac') }
  }),

  'GET /users/:id/interests': signedIn((call) => userIn(call, 'id').interests),
  'PUT /users/:me/interests': signedIn(({ world, me, body }) => {
    if (!isTexts(body)) throw new Refusal(400, 'A list of interests is expected')
    me.interests = body
    if (body.length > 0) countDeed(world, me, 'choose-interests')
  }),

  'GET /users/:me/experience': signedIn(({ me: { experience, level } }) => ({ experience, level })),
  'GET /users/:me/tags': signedIn(({ me }) => me.tags),
  'GET /users/:me/tags/verification': signedIn(({ me }) => me.verification),
  'GET /users/:me/tags/experiments': signedIn(({ me }) => me.experiments),
  'GET /users/:me/tags/groupmessages': signedIn(({ me }) => me.groupTags),
  'PUT /users/:me/tags/:tag': signedIn(({ world, me, params }) => setTag(world, me, params.tag ?? '')),
  'DELETE /users/:me/tags/:tag': signedIn(({ world, me, params }) => unsetTag(world, me, params.tag ?? '')),
  'POST /users/:me/actions/users.shared': signedIn(() => {}),

  'GET /users/:me/weighted': signedIn(({ world, me, query }) =>
    feedOf(world, me)
      .slice(0, Number(query.get('select') ?? 14))
      .map(feedRecord),
  ),
  'GET /users/:me/idealmatch/timeLeft': signedIn(({ me: { nextIdealMatch = 0 } }) =>
    nextIdealMatch > Date.now() ? { timeLeft: durationOf(nextIdealMatch - Date.now()) } : {},
  ),
  'POST /users/targeted/:me/:other/tags': signedIn((call) => {
    const { world, me, body } = call
    const other = userIn(call)
    const tag = textIn(body, 'tag')
    if (!isOpinion(tag)) throw new Refusal(400, `Unknown tag "${tag}"`)
    if (tag === 'blocked' && me.blocked.has(other.id)) throw new Refusal(409, 'Blocked already')
    opinions[tag](world, me, other)
    if (tag === 'like') likeBackLater(world, me, other)
  }),
  'PUT /users/:other/:me/owned/tags/personal': signedIn((call) => {
    const other = userIn(call)
    if (!superlike(call.world, call.me, other)) throw new Refusal(400, 'No superlikes left')
    likeBackLater(call.world, call.me, other)
  }),
  'POST /users/:me/actions/users.examined': signedIn(({ world, me, body }) => {
    textIn(body, 'user')
    countDeed(world, me, 'visit-profile')
  }),
  'POST /dialogs/winks/:other/:me/:wink': signedIn((call) => {
    if (textIn(call.body, 'user') !== userIn(call).id) throw new Refusal(400, 'The path names somebody else')
  }),

  'GET /users/:id': (call) => publicRecord(userIn(call, 'id')),
}
