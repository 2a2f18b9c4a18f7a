import isEqual from 'fast-deep-equal'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import type { LevelTask } from '@/api/rest/records'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { errorMessageOf } from '@/core/errors'
import {
  type ActionOptions,
  createReducer,
  createSelectors,
  createState,
  createUseCase,
  type Reducer,
  startActions,
} from '@/core/framework'
import { type ActionWorkDeps, latest, type Work } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'

type Benefits = LevelTask['config']['benefits']

interface TasksState {
  /** Whether the tasks were fetched since launch. */
  areKnown: boolean
  tasks: LevelTask[]
  /** The total reward for the previous tasks. When the user reaches a new level, this reward is shown as the bonus. */
  previousTasksBenefits: Benefits
  error?: string
}

const initialState: TasksState = { areKnown: false, tasks: [], previousTasksBenefits: { experience: 0, credits: 0 } }

export const sumTaskRewards = (tasks: LevelTask[]): Benefits => ({
  experience: tasks.reduce((sum, { config }) => sum + config.benefits.experience, 0),
  credits: tasks.reduce((sum, { config }) => sum + config.benefits.credits, 0),
})

const setTasks = (state: TasksState, tasks: LevelTask[]): TasksState =>
  isEqual(tasks, state.tasks)
    ? { ...state, areKnown: true, error: undefined }
    : { areKnown: true, tasks, previousTasksBenefits: sumTaskRewards(state.tasks) }
const setError = (state: TasksState, error: string): TasksState => ({ ...state, error })

interface TasksDeps extends ActionWorkDeps {
  setTasks: Reducer<LevelTask[]>
}

const { action: fetchTasksAction } = createUseCase(
  'tasks.fetch-tasks',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<TasksDeps>) => {
    const { tasks = [] } = await request((me) => api.benefits.tasks(me).get$())
    deps.setTasks(label, tasks)
  }),
)

const onEvent = createServerEventListener('tasks')

/** The model of the tasks. With these tasks, the user reaches the next level. */
export const createTasksModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(initialState)
  const reducers = {
    setTasks: createReducer('tasks.set-tasks', setTasks, subject),
    setError: createReducer('tasks.set-error', setError, subject),
    reset: createReducer('tasks.reset', () => initialState, subject),
  }
  const onFailure = (label: string, error: unknown) => reducers.setError(label, errorMessageOf(error))
  const actions = { fetchTasks: fetchTasksAction }
  const running = startActions<TasksDeps>({ ...reducers, getCurrentUserId, onFailure }, actions)
  running.add(signedOut$.subscribe(() => reducers.reset('auth.logout')))
  running.add(
    onEvent(WsEventType.TaskCompleted, ({ 'task-id': taskId }) => {
      Annals.trackEvent(AnnalsEvents.TaskCompleted, { taskId })
      fetchTasksAction()
    }),
  )

  return {
    store: { tasks: current, tasks$: stream },
    selectors: createSelectors(
      subject,
      {
        tasks: ({ tasks }) => tasks,
        areOnTheWay: ({ areKnown, error }) => !areKnown && error === undefined,
        currentTasks: ({ tasks }) => tasks.filter(({ isActive }) => isActive),
        tasksBenefits: ({ tasks }) => sumTaskRewards(tasks),
        previousTasksBenefits: ({ previousTasksBenefits }) => previousTasksBenefits,
      },
      { isEqual },
    ),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
