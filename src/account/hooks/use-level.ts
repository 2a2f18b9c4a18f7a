import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'
import { sumTaskRewards } from '@/models/tasks/create-tasks-model'

/** The user's level, the progress towards the next one, and the level's tasks. */
export const useLevel = () => {
  const level = useStream(context.currentUser.selectors.level$) || 1
  const experience = useStream(context.currentUser.selectors.experience$)
  const currentUserExperience = experience ?? 0
  const tasks = useStream(context.tasks.selectors.tasks$)
  const { experience: levelExperience } = useStream(context.tasks.selectors.tasksBenefits$)
  const { experience: doneTasksExperience } = sumTaskRewards(tasks.filter(({ status }) => status === 'done'))

  return {
    /** Whether the user's experience is fetched. Until then, `currentUserExperience` is 0. */
    isKnown: experience !== undefined,
    level,
    currentTasks: useStream(context.tasks.selectors.currentTasks$),
    currentUserExperience,
    experienceForNextLevel:
      level === 1 ? levelExperience : currentUserExperience - doneTasksExperience + levelExperience,
    previousLevelBenefits: useStream(context.tasks.selectors.previousTasksBenefits$),
    doneTasksExperience,
    levelExperience,
  }
}
