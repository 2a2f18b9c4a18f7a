import isEqual from 'fast-deep-equal'
import type { BehaviorSubject } from 'rxjs'
import { createSelectors } from '@/core/framework'
import type { CurrentUserState, CurrentUserTotem } from './current-user-state'

const defaults = {
  name: '',
  pronouns: [] as string[],
  birthday: '',
  tags: [] as string[],
  experimentTags: [] as string[],
  verification: null,
  totem: {} as Partial<CurrentUserTotem>,
  experience: 0,
  level: 0,
}

export const createCurrentUserSelectors = (subject: BehaviorSubject<CurrentUserState>) =>
  createSelectors(
    subject,
    {
      currentUserId: ({ user }) => user.id,
      user: ({ user }) => user,
      name: ({ user }) => user.name,
      about: ({ user }) => user.about,
      pronouns: ({ user }) => user.pronouns,
      birthday: ({ user }) => user.birthday,
      mentalAge: ({ user }) => user.mentalAge,
      registrationDate: ({ user }) => user.registrationDate ?? '',
      visibility: ({ user }) => user.settings.visibility,
      interests: ({ user }) => user.interests,
      tags: ({ user }) => user.tags,
      experimentTags: ({ user }) => user.experimentTags,
      verification: ({ user }) => user.verification,
      badges: ({ user }) => user.badges,
      /** How many badges the user has achieved. Undefined until this is known. */
      achievedBadgesCount: ({ user: { badges, areBadgesRead } }) => {
        const held = Object.values(badges)
        return areBadgesRead || held.length > 0 ? held.filter(({ status }) => status === 'achieved').length : undefined
      },
      experience: ({ user }) => user.experience,
      level: ({ user }) => user.level,
      /** The user's photos and videos. Undefined until it is known whether there are any. */
      media: ({ user: { media, areMediaRead } }) => (areMediaRead || media.length > 0 ? media : undefined),
      thumbnailWithType: ({ user: { thumbnail, thumbnailType } }) => ({ thumbnail, thumbnailType }),
      uploadProgress: ({ uploadProgress }) => uploadProgress,
      verificationExample: ({ verificationExample }) => verificationExample,
      totem: ({ user }) => user.totem,
      totemId: ({ user }) => user.totem?.totemId,
      totemState: ({ user }) => user.totem?.state,
      knownTotems: ({ knownTotems }) => knownTotems,
      knownTotemsIds: ({ knownTotems }) => knownTotems.totemIds,
      /** The user's treats. `consumables` is undefined until it is known whether there are any. */
      treats: ({ user: { consumables, areTreatsRead, activities } }) => ({
        consumables: areTreatsRead || Object.keys(consumables).length > 0 ? consumables : undefined,
        activities,
      }),
      /** How many treats of this kind the user has. Undefined until this is known. */
      treatCount: ({ user }, treatId) => (user.areTreatsRead ? (user.consumables[treatId]?.count ?? 0) : undefined),
      error: ({ error }) => error,
      activeOutfitsTabName: ({ activeOutfitsTab }) => activeOutfitsTab.tabName,
      activeOutfitsTabItemIndex: ({ activeOutfitsTab }) => activeOutfitsTab.tabItemIndex,
    },
    { defaults, isEqual },
  )
