import { processQuiz, quizQuestions } from '../catalogues/quiz'
import { totemStates, totemsConfig } from '../catalogues/totems'
import { numberIn, recordsIn, textIn } from '../requests/input'
import { Refusal } from '../requests/refusal'
import { type Routes, signedIn, userIn } from '../transport/routes'
import { showStarsLater } from '../world/lively'
import { changeLook, friendshipOf, isTotemId, learnTotem, outfitsOf, storeQuizResult } from '../world/totem'
import { hostsOf } from '../world/world'

const numbersIn = (fields: Record<string, unknown>, name: string) => {
  const list = fields[name]
  return Array.isArray(list) ? list.map(Number) : []
}

export const totemRoutes: Routes = {
  'GET /users/:id/totems': signedIn((call) => {
    const { totem } = userIn(call, 'id')
    const kind = totemsConfig(hostsOf(call.world)).totems.find(({ id }) => id === totem?.id)
    return totem && kind ? { ...totem, image: kind.image, availableSkins: kind.availableSkins } : {}
  }),
  'PUT /users/:me/totems': signedIn(({ world, me, body }) => changeLook(world, me, body)),
  'GET /users/:me/totems/skins': signedIn(({ me }) => ({
    skins: outfitsOf(me).skins.map(({ id, available }) => ({ id, available })),
  })),
  'GET /users/:me/totems/outfits': signedIn(({ me }) => outfitsOf(me)),
  'GET /users/:me/totems/known': signedIn(({ me }) => ({ totemIds: me.knownTotems })),
  'POST /users/:me/totems/known': signedIn(({ world, me, body }) => learnTotem(world, me, textIn(body, 'totemId'))),
  'GET /users/:me/totem/state': signedIn(({ me }) => me.needs),
  'GET /users/:me/totem/friendship': signedIn(({ me }) => friendshipOf(me)),

  'GET /quiz/questions': ({ world }) => quizQuestions(hostsOf(world)),
  'POST /quiz/process': ({ body }) =>
    processQuiz(
      recordsIn(body, 'result').map((entry) => ({
        questionId: numberIn(entry, 'questionId'),
        answerIds: numbersIn(entry, 'answerIds'),
      })),
    ),
  'POST /quiz/:me/result': signedIn(({ world, me, body }) => {
    const totemId = textIn(body, 'totemId')
    if (!isTotemId(totemId)) throw new Refusal(400, `Unknown totem "${totemId}"`)
    const level = textIn(body, 'level') === 'orange' ? 'orange' : 'purple'
    storeQuizResult(world, me, { totemId, level, mentalAge: numberIn(body, 'mentalAge') })
    showStarsLater(world, me)
  }),
  'GET /totems/config': ({ world }) => totemsConfig(hostsOf(world)),
  'GET /totems/state/config': () => totemStates,
}
