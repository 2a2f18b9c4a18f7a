import { evaluateQuiz, getQuizQuestions } from '../catalogues/quiz'
import { getTotemsConfig, totemNeedsConfig } from '../catalogues/totems'
import { HttpError } from '../requests/http-error'
import { parseNumberField, parseRecordListField, parseTextField } from '../requests/parse-fields'
import { getUserInPath, type Routes, requireSession } from '../transport/routes'
import { simulateSuggestedPeople } from '../world/simulated-people'
import {
  addKnownTotem,
  changeTotemLook,
  getFriendship,
  getUserOutfits,
  isTotemId,
  storeQuizResult,
} from '../world/totem'
import { getHostUrls } from '../world/world'

const numbersIn = (fields: Record<string, unknown>, name: string) => {
  const list = fields[name]
  return Array.isArray(list) ? list.map(Number) : []
}

export const totemRoutes: Routes = {
  'GET /users/:id/totems': requireSession((call) => {
    const { totem } = getUserInPath(call, 'id')
    const kind = getTotemsConfig(getHostUrls(call.world)).totems.find(({ id }) => id === totem?.id)
    return totem && kind ? { ...totem, image: kind.image, availableSkins: kind.availableSkins } : {}
  }),
  'PUT /users/:me/totems': requireSession(({ world, me, body }) => changeTotemLook(world, me, body)),
  'GET /users/:me/totems/skins': requireSession(({ me }) => ({
    skins: getUserOutfits(me).skins.map(({ id, available }) => ({ id, available })),
  })),
  'GET /users/:me/totems/outfits': requireSession(({ me }) => getUserOutfits(me)),
  'GET /users/:me/totems/known': requireSession(({ me }) => ({ totemIds: me.knownTotems })),
  'POST /users/:me/totems/known': requireSession(({ world, me, body }) =>
    addKnownTotem(world, me, parseTextField(body, 'totemId')),
  ),
  'GET /users/:me/totem/state': requireSession(({ me }) => me.needs),
  'GET /users/:me/totem/friendship': requireSession(({ me }) => getFriendship(me)),

  'GET /quiz/questions': ({ world }) => getQuizQuestions(getHostUrls(world)),
  'POST /quiz/process': ({ body }) =>
    evaluateQuiz(
      parseRecordListField(body, 'result').map((entry) => ({
        questionId: parseNumberField(entry, 'questionId'),
        answerIds: numbersIn(entry, 'answerIds'),
      })),
    ),
  'POST /quiz/:me/result': requireSession(({ world, me, body }) => {
    const totemId = parseTextField(body, 'totemId')
    if (!isTotemId(totemId)) throw new HttpError(400, `Unknown totem "${totemId}"`)
    const level = parseTextField(body, 'level') === 'orange' ? 'orange' : 'purple'
    storeQuizResult(world, me, { totemId, level, mentalAge: parseNumberField(body, 'mentalAge') })
    simulateSuggestedPeople(world, me)
  }),
  'GET /totems/config': ({ world }) => getTotemsConfig(getHostUrls(world)),
  'GET /totems/state/config': () => totemNeedsConfig,
}
