import { afterEach, beforeEach, expect, it } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { outcomeOf } from '@/core/framework'
import type { BackEnd } from '../../../server/back-end'
import { createTasksModel } from './create-tasks-model'

let backEnd: BackEnd
let userId = ''
let tasks: ReturnType<typeof createTasksModel>
beforeEach(async () => {
  backEnd = await connectToBackEnd()
  userId = await signIn()
  tasks = createTasksModel({ getCurrentUserId: () => userId })
})
afterEach(async () => {
  tasks.dispose()
  await backEnd.close()
})
const fetchTasks = () => outcomeOf(tasks.actions.fetchTasks, undefined)

it('keeps the previous level’s bonus when the user reaches a new level', async () => {
  await fetchTasks()
  const { tasksBenefits: bonus, tasks: held } = tasks.selectors
  expect(bonus.experience).toBeGreaterThan(0)
  expect(tasks.selectors.previousTasksBenefits).toEqual({ experience: 0, credits: 0 })

  backEnd.faults.fail({ path: /tasks/ }, 500, 1)
  expect(await fetchTasks()).toBe('failed')
  await fetchTasks()
  expect(tasks.selectors).toMatchObject({ tasks: held, previousTasksBenefits: { experience: 0, credits: 0 } })

  const me = backEnd.world.users.get(userId)
  if (me) me.level += 1
  await fetchTasks()
  expect(tasks.selectors.previousTasksBenefits).toEqual(bonus)
})
