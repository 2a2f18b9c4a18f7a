import type { Observable } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { type Action, createReducer, createState, createUseCase, startActions } from '../framework'
import { stateDebugLogger } from './state-debug-logger'

it('the debug logger shows each action, use case and state change', () => {
  const likes = createState(0)
  const quiz = createState('open')
  const setLikes = createReducer('likes.set', (_: number, count: number) => count, likes.subject)
  const { action } = createUseCase('likes.fetch', (action$: Observable<Action<{ page: number }>>) => action$)
  const running = startActions(undefined, { action })
  const told = vi.fn()
  const logger = stateDebugLogger(
    { likes: likes.stream, quiz: quiz.stream },
    {
      createDebuggerPlugin:
        () =>
        (record, { getState }) =>
          told(record, getState()),
    },
  )

  action({ page: 1 })
  setLikes('likes.fetch', 2)
  logger.terminate()
  setLikes('likes.fetch', 3)
  running.unsubscribe()

  expect(told.mock.calls).toEqual([
    [
      { type: '[USE-CASE] likes.fetch', payload: { page: 1 } },
      { likes: 0, quiz: 'open' },
    ],
    [
      { type: '[ACTION] likes.fetch', payload: { page: 1 } },
      { likes: 0, quiz: 'open' },
    ],
    [
      { type: '[REDUCER] likes.set', payload: { payload: 2, byUseCase: 'likes.fetch' } },
      { likes: 2, quiz: 'open' },
    ],
  ])
})
