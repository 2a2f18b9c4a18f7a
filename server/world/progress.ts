import { badges } from '@/resources/catalogues/badges'
import { getLevelTasks } from '../catalogues/level-tasks'
import { sendServerEvent } from './server-events'
import type { User } from './user'
import { changeCoins } from './wallet'
import type { World } from './world'
import type { AchievementAction } from './world-types'

/** The actions that badges count. A badge belongs to the first pattern that matches its id. */
const badgeDeeds: [RegExp, AchievementAction][] = [
  [/^upload\d+media/, 'add-medium'],
  [/^upload\d+video/, 'add-video'],
  [/^earn\d+xp/, 'earn-experience'],
  [/^earn\d+(coins|credits)/, 'earn-coins'],
  [/^(earn|collect)\d+badges/, 'earn-badge'],
  [/^get\d+match/, 'match'],
  [/^get\d+likes/, 'get-like'],
  [/^get\d+superlikes/, 'get-superlike'],
  [/^(unlock|achieve)\d+totem/, 'know-totem'],
  [/^complete\d+tasks/, 'complete-task'],
  [/^update\d+Totem/, 'change-totem'],
  [/^use\d+superpower/, 'use-power'],
  [/^verifyProfile/, 'verify'],
  [/^swipe\d+/, 'swipe'],
  [/^signin\d+pride/, 'visit-in-pride-week'],
  [/^place\d+pridebadge/, 'wear-pride-badge'],
  [/^pride\d+totem/, 'wear-pride-outfit'],
  [/^send\d+messages/, 'send-message'],
  [/^send\d+emoji/, 'send-emoji'],
]

export const PRIDE_BADGE_ID = 'signin1pride-timeOfTheYear'

const actionOfBadge = (badgeId: string) => badgeDeeds.find(([id]) => id.test(badgeId))?.[1]

const hasDone = (user: User, action: AchievementAction, count: number) => (user.actionCounts[action] ?? 0) >= count

export const countUserAction = (world: World, user: User, action: AchievementAction, count = 1) => {
  user.actionCounts[action] = (user.actionCounts[action] ?? 0) + count
  finishTasks(world, user)
  earnBadges(world, user, action)
}

/** Gives the user coins as a reward, and counts them for badges. */
export const earnCoins = (world: World, user: User, amount: number) => {
  changeCoins(world, user, amount)
  countUserAction(world, user, 'earn-coins', amount)
}

/** Returns the tasks of the user's level, including completed ones. */
export const getUserTasks = (user: User) =>
  getLevelTasks(user.level).map(({ taskId, config }) => {
    const status = user.doneTasks.includes(taskId) ? 'done' : 'in-progress'
    return { taskId, status, isActive: true, config }
  })

const finishTasks = (world: World, user: User) => {
  for (const { taskId, goal, count, config } of getLevelTasks(user.level)) {
    if (user.doneTasks.includes(taskId) || !hasDone(user, goal, count)) continue
    user.doneTasks.push(taskId)
    sendServerEvent(world, user.id, 'event.benefits.tasks.completed', { 'task-id': taskId })
    countUserAction(world, user, 'complete-task')
    earnExperience(world, user, config.benefits.experience)
    earnCoins(world, user, config.benefits.credits)
  }
}

/** Returns the user's level. A level is complete when the user has the experience points of all its tasks. */
const levelAt = (experience: number) => {
  let level = 1
  let left = experience
  for (;;) {
    const needed = getLevelTasks(level).reduce((sum, { config }) => sum + config.benefits.experience, 0)
    if (needed === 0 || left < needed) return level
    left -= needed
    level += 1
  }
}

const earnExperience = (world: World, user: User, amount: number) => {
  user.experience += amount
  sendServerEvent(world, user.id, 'event.users.experience.updated', { experience: user.experience })
  const level = levelAt(user.experience)
  if (level > user.level) {
    user.level = level
    sendServerEvent(world, user.id, 'event.users.experience.updated..level', { level })
  }
  countUserAction(world, user, 'earn-experience', amount)
}

const earnBadges = (world: World, user: User, action: AchievementAction) => {
  for (const { badgeId, count } of badges) {
    const isHeld = user.badges.some((badge) => badge.badgeId === badgeId)
    if (isHeld || actionOfBadge(badgeId) !== action || !hasDone(user, action, count)) continue
    user.badges.push({ badgeId, status: 'achieved', place: null })
    sendServerEvent(world, user.id, 'events.benefits.badges.achieved', { 'badge-id': badgeId })
    countUserAction(world, user, 'earn-badge')
  }
}

/** Returns all badges. A badge that the user hasn't earned yet has the status "in-progress". */
export const getUserBadges = (user: User) =>
  badges.map(
    ({ badgeId }) =>
      user.badges.find((badge) => badge.badgeId === badgeId) ?? { badgeId, status: 'in-progress', place: null },
  )
