import { filter, Subject, tap } from 'rxjs'
import '../../tests/logic-setup'
import { type Action, createDispatcher } from '../../src/core/framework/action-bus'
import { createWriteQueue } from '../../src/core/storage/write-queue'
import { rate, ratio } from './measure'

const TIMES = 200_000
const types = Array.from({ length: 200 }, (_, index) => `model.verb-${index}`)
const wanted = { type: 'model.verb-100', payload: undefined }

const routedRate = (served: string[]) => {
  const { dispatcher, dispatch } = createDispatcher()
  for (const type of served) dispatcher.ofType(type).subscribe(() => {})
  return rate(TIMES, () => dispatch(wanted))
}

const filteredRate = () => {
  const bus = new Subject<Action>()
  for (const type of types)
    bus
      .pipe(
        filter((action) => action.type === type),
        tap(),
      )
      .subscribe(() => {})
  return rate(TIMES, () => bus.next(wanted))
}

/** What an action costs when two hundred use cases exist. */
export const benchActionBus = () => {
  const alone = routedRate([wanted.type])
  const among200 = routedRate(types)
  return [
    `Delivering an action among 200 use cases against 1: ${ratio(alone, among200)} times the cost`,
    `The same with one filter for each use case: ${ratio(alone, filteredRate())} times the cost`,
  ]
}

/** What a burst of changes writes. */
export const benchStorage = async () => {
  const largeState = (count: number) => ({
    count,
    chats: Array.from({ length: 2_000 }, (_, id) => ({ id, text: 'x'.repeat(80) })),
  })
  const bytesFor = async (changes: number) => {
    let bytes = 0
    const queue = createWriteQueue({
      keys: async () => [],
      getMany: async () => [],
      get: async () => null,
      set: async (_key, text) => {
        bytes += text.length
      },
      removeMany: async () => {},
    })
    const written = Array.from({ length: changes }, (_, count) => queue.write('messages', largeState(count)))
    await Promise.all(written)
    return bytes
  }
  const one = await bytesFor(1)
  return [`Bytes written for 1,000 quick changes against one: ${ratio(await bytesFor(1_000), one)} times`]
}
