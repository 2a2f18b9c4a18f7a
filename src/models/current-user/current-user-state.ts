import type {
  ItemCount,
  ProfileChange,
  SignedInUser,
  TotemFriendship,
  TotemState,
  UserBadge,
  UserFile,
  UserSettings,
  UserTreats,
} from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import {
  type ExperimentTags,
  type MediaType,
  TotemCustomizationTabs,
  type TotemType,
  type UserTagType,
  type VerificationTag,
} from '@/core/enums'

export enum CurrentUserErrors {
  Unknown = 'Unknown',
  UpdateFailed = 'UpdateFailed',
  UploadFailed = 'UploadFailed',
  /** No failure: the media have been read. */
  UserLoaded = 'UserLoaded',
}

/** One photo or video. While it uploads it has no `basename` yet, but the first two local fields. */
export interface MediaFile extends UserFile {
  /** The address of the local file. */
  _uri?: string
  /** The key in `uploadProgress`. */
  _filename?: string
  /** It is being deleted. */
  _isLeaving?: boolean
}

export interface TotemLook {
  skinId: string | null
  eyeId?: string | null
  skinToneId?: string | null
  accessoryId?: string | null
  roomId?: string | null
}

export interface CurrentUserTotem extends TotemLook {
  totemId: TotemType
  /** What the back end has, and the changes to it that have no answer yet, the oldest first. */
  unanswered?: { accepted: TotemLook; changes: readonly Partial<TotemLook>[] }
  state?: Partial<TotemState>
  friendship?: Partial<TotemFriendship>
}

/** An absent field was never read; null means that the back end has none. */
export interface CurrentUserRecord extends Partial<Omit<SignedInUser, 'registration-date'>> {
  id: string
  registrationDate?: string
  isVerified: boolean
  settings: UserSettings
  interests: string[]
  /** The newest first; files that are uploading stand before all others. Empty until it has been read. */
  media: MediaFile[]
  areMediaRead?: boolean
  thumbnail?: string
  thumbnailType?: MediaType
  /** They no longer stand for the user, but the back end hasn't heard of it yet. */
  formerThumbnails?: MediaFile[]
  /** Empty until it has been read. */
  badges: Record<string, UserBadge>
  areBadgesRead?: boolean
  totem?: CurrentUserTotem | null
  verification?: VerificationTag | null
  /** In the order in which screens list them. Empty until it has been read. */
  consumables: Record<string, ItemCount>
  areTreatsRead?: boolean
  activities: UserTreats['activities']
  tags?: UserTagType[]
  experimentTags?: ExperimentTags[]
  experience?: number
  level?: number
}

/** What the user edits here. */
export type ProfileEdits = ProfileChange & Partial<Pick<CurrentUserRecord, 'settings' | 'interests'>>

export interface CurrentUserState {
  user: CurrentUserRecord
  /** Changes that the back end hasn't accepted yet. They hold over what it answers. */
  edits: ProfileEdits
  uploadProgress: Record<string, UploadProgress>
  verificationExample: Partial<MediaFile>
  /** Null until they have been read. */
  knownTotems: { totemIds: string[] | null; isLoading: boolean }
  activeOutfitsTab: { tabName: TotemCustomizationTabs; tabItemIndex: number }
  /** The last failure, until a screen has taken notice. */
  error?: CurrentUserErrors
}

export const initialCurrentUserState: CurrentUserState = {
  user: {
    id: '',
    interests: [],
    media: [],
    badges: {},
    consumables: {},
    activities: [],
    isVerified: false,
    settings: { visibility: { age: true, zodiac: true } },
  },
  edits: {},
  uploadProgress: {},
  verificationExample: {},
  knownTotems: { totemIds: null, isLoading: false },
  activeOutfitsTab: { tabName: TotemCustomizationTabs.SkinTones, tabItemIndex: 0 },
}

export const updateUserRecord = (state: CurrentUserState, user: Partial<CurrentUserRecord>): CurrentUserState => ({
  ...state,
  user: { ...state.user, ...user },
})

/** Shows the change at once, and remembers it until it is accepted. */
export const editUserRecord = (state: CurrentUserState, edits: ProfileEdits): CurrentUserState => ({
  ...updateUserRecord(state, edits),
  edits: { ...state.edits, ...edits },
})

/** The back end has answered to these. What was changed again since it was sent stays an edit. */
export const removeFinishedEdits = (state: CurrentUserState, sent: ProfileEdits): CurrentUserState => ({
  ...state,
  edits: Object.fromEntries(Object.entries(state.edits).filter(([field, value]) => value !== Reflect.get(sent, field))),
})

/** The edits that belong to the profile request; the others have requests of their own. */
export const getEditsForProfileRequest = ({
  edits: { settings: _settings, interests: _interests, ...profile },
}: CurrentUserState): ProfileChange => profile

/** The user's tags with this one, once. */
export const addUserTag = ({ user: { tags = [] } }: CurrentUserState, tag: UserTagType) =>
  tags.includes(tag) ? tags : [...tags, tag]

export const removeUserTag = ({ user: { tags = [] } }: CurrentUserState, tag: UserTagType) =>
  tags.filter((held) => held !== tag)

/**
 * An entry that isn't held yet is made. Only earned badges can be worn, and only those are announced. As at the back end,
 * a place belongs to whoever took it last.
 */
export const changeBadge = (
  state: CurrentUserState,
  { badgeId, ...change }: Pick<UserBadge, 'badgeId'> & Partial<UserBadge>,
): CurrentUserState => {
  const { badges } = state.user
  const badge: UserBadge = { badgeId, status: 'achieved', place: null, ...badges[badgeId], ...change }
  const isReplaced = ({ place }: UserBadge) => place !== null && place === change.place
  const others = Object.entries(badges).map(([id, held]) => [id, isReplaced(held) ? { ...held, place: null } : held])
  return updateUserRecord(state, { badges: { ...Object.fromEntries(others), [badgeId]: badge } })
}

export const setError = (state: CurrentUserState, { error }: { error: CurrentUserErrors }): CurrentUserState => ({
  ...state,
  error,
})
export const resetError = ({ error: _, ...state }: CurrentUserState): CurrentUserState => state
export const reset = () => initialCurrentUserState
