/** The user actions that the tasks of a level ask for. */
export type TaskAction =
  | 'add-photo'
  | 'add-video'
  | 'choose-interests'
  | 'like'
  | 'match'
  | 'send-message'
  | 'superlike'
  | 'swipe'
  | 'use-treat'
  | 'visit-profile'
  | 'write-about'

export interface LevelTask {
  taskId: string
  goal: TaskAction
  count: number
  config: { text: string; benefits: { experience: number; credits: number } }
}

const task = (taskId: string, goal: TaskAction, count: number, text: string, experience: number, credits: number) => {
  return { taskId, goal, count, config: { text, benefits: { experience, credits } } }
}

/** The tasks of each level, from level 1. A user who completes all tasks of a level reaches the next one. */
const levels: readonly LevelTask[][] = [
  [
    task('lvl1-video1-v1', 'add-video', 1, 'Add a video', 40, 20),
    task('lvl1-like1-v1', 'like', 1, 'Like someone', 20, 10),
    task('lvl1-interest1-v1', 'choose-interests', 1, 'Choose your interests', 40, 10),
  ],
  [
    task('lvl2-about1-v1', 'write-about', 1, 'Write your bio', 60, 20),
    task('lvl2-swipe20-v1', 'swipe', 20, 'Swipe 20 people', 80, 20),
    task('lvl2-visit1-v1', 'visit-profile', 1, 'Visit a profile', 60, 10),
  ],
  [
    task('lvl3-match1-v1', 'match', 1, 'Get a match', 120, 30),
    task('lvl3-message5-v1', 'send-message', 5, 'Send 5 messages', 100, 20),
    task('lvl3-treat1-v1', 'use-treat', 1, 'Give your totem a treat', 80, 20),
  ],
  [
    task('lvl4-photo3-v1', 'add-photo', 3, 'Add 3 photos', 150, 30),
    task('lvl4-like20-v1', 'like', 20, 'Like 20 people', 150, 30),
    task('lvl4-superlike1-v1', 'superlike', 1, 'Send a superlike', 100, 40),
  ],
  [
    task('lvl5-match5-v1', 'match', 5, 'Get 5 matches', 200, 50),
    task('lvl5-message50-v1', 'send-message', 50, 'Send 50 messages', 200, 50),
    task('lvl5-swipe200-v1', 'swipe', 200, 'Swipe 200 people', 200, 50),
  ],
]

/** Returns the tasks of a level, or an empty list if the level has none. */
export const getLevelTasks = (level: number): readonly LevelTask[] => levels[level - 1] ?? []
