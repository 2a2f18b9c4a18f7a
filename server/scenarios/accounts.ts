import { TotemType } from '@/core/enums'
import { DAY } from '@/core/utilities/duration'
import { SUPPORT_USER_ID } from '../world/chat'
import { createUser, type User } from '../world/user'
import type { World } from '../world/world'
import { createMedia } from './people'

const add = (world: World, user: User) => {
  world.users.set(user.id, user)
  return user
}

/** Adds a user who has just signed up, and has no totem, photos or swipes. */
export const addNewcomer = (world: World) =>
  add(world, createUser('20000000041', { name: 'Nina', email: 'newcomer@example.org', password: 'secret1' }))

/** Adds Anna, the main user of most scenarios. She has a totem, photos, coins and some completed tasks. */
export const addAnna = (world: World) =>
  add(
    world,
    createUser('20000000042', {
      name: 'Anna',
      email: 'anna@example.org',
      password: 'secret1',
      about: 'Coffee first',
      birthday: '1998-07-21',
      pronouns: ['she', 'her'],
      latitude: 52.52,
      longitude: 13.4,
      mentalAge: 24,
      isVerified: true,
      verification: ['verified'],
      registrationDate: new Date(Date.now() - 3 * DAY).toISOString(),
      tags: ['email.confirmed'],
      interests: ['Travel', 'Music'],
      media: createMedia('20000000042', 3),
      totem: {
        id: TotemType.Kittysu,
        skinId: null,
        eyeId: null,
        skinToneId: null,
        accessoryId: null,
        roomId: null,
      },
      knownTotems: [TotemType.Kittysu, TotemType.EniA],
      needs: { appetite: 45, communication: 20, leisure: 75 },
      coins: 450,
      leaves: 180,
      superlikes: 3,
      boosts: 1,
      treats: { noodles: 2, crayons: 1, smartphone: 1 },
      experience: 60,
      doneTasks: ['lvl1-like1-v1', 'lvl1-interest1-v1'],
      actionCounts: { like: 3, swipe: 8, match: 4, 'choose-interests': 1, 'add-photo': 3, 'add-medium': 3 },
      badges: [
        { badgeId: 'get1match-firstSpark', status: 'achieved', place: 0 },
        { badgeId: 'upload3media-nowYouSeeMe', status: 'achieved', place: null },
      ],
    }),
  )

export const addSupportAccount = (world: World) =>
  add(world, createUser(SUPPORT_USER_ID, { name: 'Tovra Support', about: 'We read everything', isOnline: true }))
