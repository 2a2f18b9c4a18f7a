import isEqual from 'fast-deep-equal'
import { type BehaviorSubject, distinctUntilChanged, map } from 'rxjs'
import type { CurrentUserRecord, CurrentUserState, CurrentUserTotem } from './current-user-state'

const thumbnailWithType = ({ thumbnail, thumbnailType }: CurrentUserRecord) => ({ thumbnail, thumbnailType })

/** Each value as it is now, and as a stream that only tells of changes in content. */
export const createCurrentUserSelectors = (subject: BehaviorSubject<CurrentUserState>) => {
  const select = <T>(read: (state: CurrentUserState) => T) => subject.pipe(map(read), distinctUntilChanged<T>(isEqual))
  const field = <Key extends keyof CurrentUserRecord>(key: Key) => select(({ user }) => user[key])

  return {
    currentUserId$: field('id'),
    user$: select(({ user }) => user),
    name$: field('name'),
    about$: field('about'),
    pronouns$: field('pronouns'),
    birthday$: field('birthday'),
    mentalAge$: field('mentalAge'),
    registrationDate$: select(({ user }) => user.registrationDate ?? ''),
    visibility$: select(({ user }) => user.settings.visibility),
    interests$: field('interests'),
    tags$: field('tags'),
    experimentTags$: field('experimentTags'),
    verification$: field('verification'),
    badges$: field('badges'),
    experience$: select(({ user }) => user.experience ?? 0),
    level$: select(({ user }) => user.level ?? 0),
    media$: field('media'),
    thumbnailWithType$: select(({ user }) => thumbnailWithType(user)),
    uploadProgress$: select(({ uploadProgress }) => uploadProgress),
    verificationExample$: select(({ verificationExample }) => verificationExample),
    totem$: field('totem'),
    totemId$: select(({ user }) => user.totem?.totemId),
    totemState$: select(({ user }) => user.totem?.state),
    knownTotems$: select(({ knownTotems }) => knownTotems),
    knownTotemsIds$: select(({ knownTotems }) => knownTotems.totemIds),
    activeOutfitsTabName$: select(({ activeOutfitsTab }) => activeOutfitsTab.tabName),
    activeOutfitsTabItemIndex$: select(({ activeOutfitsTab }) => activeOutfitsTab.tabItemIndex),

    get currentUserId() {
      return subject.value.user.id
    },
    get user() {
      return subject.value.user
    },
    get name() {
      return subject.value.user.name ?? ''
    },
    get about() {
      return subject.value.user.about
    },
    get pronouns() {
      return subject.value.user.pronouns ?? []
    },
    get birthday() {
      return subject.value.user.birthday ?? ''
    },
    get mentalAge() {
      return subject.value.user.mentalAge
    },
    get registrationDate() {
      return subject.value.user.registrationDate ?? ''
    },
    get visibility() {
      return subject.value.user.settings.visibility
    },
    get interests() {
      return subject.value.user.interests
    },
    get tags() {
      return subject.value.user.tags ?? []
    },
    get experimentTags() {
      return subject.value.user.experimentTags ?? []
    },
    get verification() {
      return subject.value.user.verification ?? null
    },
    get badges() {
      return subject.value.user.badges
    },
    get experience() {
      return subject.value.user.experience ?? 0
    },
    get level() {
      return subject.value.user.level ?? 0
    },
    get media() {
      return subject.value.user.media
    },
    get thumbnailWithType() {
      return thumbnailWithType(subject.value.user)
    },
    get uploadProgress() {
      return subject.value.uploadProgress
    },
    get verificationExample() {
      return subject.value.verificationExample
    },
    /** An empty record while there is no totem. */
    get totem(): Partial<CurrentUserTotem> {
      return subject.value.user.totem ?? {}
    },
    get knownTotems() {
      return subject.value.knownTotems
    },
    get knownTotemsIds() {
      return subject.value.knownTotems.totemIds
    },
    get activeOutfitsTabName() {
      return subject.value.activeOutfitsTab.tabName
    },
    get activeOutfitsTabItemIndex() {
      return subject.value.activeOutfitsTab.tabItemIndex
    },
  }
}
