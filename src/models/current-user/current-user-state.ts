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
  /** Not an error: the photos and videos were fetched successfully. */
  UserLoaded = 'UserLoaded',
}

/** A photo or video. During its upload, `basename` is empty, and `_uri` and `_filename` are set. */
export interface MediaFile extends UserFile {
  /** The URI of the local file. */
  _uri?: string
  /** The file's key in `uploadProgress`. */
  _filename?: string
  /** Whether the file is being deleted. */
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
  /**
   * Set while changes of the look wait for the server. Contains the accepted look and these changes, the oldest first.
   */
  unanswered?: { accepted: TotemLook; changes: readonly Partial<TotemLook>[] }
  state?: Partial<TotemState>
  friendship?: Partial<TotemFriendship>
}

/** An optional field that was never fetched is undefined. Null means that the server has no value. */
export interface CurrentUserRecord extends Partial<Omit<SignedInUser, 'registration-date'>> {
  id: string
  registrationDate?: string
  isVerified: boolean
  settings: UserSettings
  interests: string[]
  /** The user's photos and videos, the newest first. Files that are being uploaded come before all others. */
  media: MediaFile[]
  areMediaRead?: boolean
  thumbnail?: string
  thumbnailType?: MediaType
  /** Previous profile pictures that may still have the "thumbnail" tag on the server. */
  formerThumbnails?: MediaFile[]
  /** The user's badges, by their ids. */
  badges: Record<string, UserBadge>
  areBadgesRead?: boolean
  totem?: CurrentUserTotem | null
  verification?: VerificationTag | null
  /** The user's treats for the totem, such as food, by their ids. Screens list the treats in this order. */
  consumables: Record<string, ItemCount>
  areTreatsRead?: boolean
  activities: UserTreats['activities']
  tags?: UserTagType[]
  experimentTags?: ExperimentTags[]
  experience?: number
  level?: number
}

/** The fields that the application can change on the server. */
export type ProfileEdits = ProfileChange & Partial<Pick<CurrentUserRecord, 'settings' | 'interests'>>

export interface CurrentUserState {
  user: CurrentUserRecord
  /** Changes that the server hasn't accepted yet. These values override fetched ones. */
  edits: ProfileEdits
  uploadProgress: Record<string, UploadProgress>
  verificationExample: Partial<MediaFile>
  /** The kinds of totems that the user has discovered. `totemIds` is null while these are unknown. */
  knownTotems: { totemIds: string[] | null; isLoading: boolean }
  activeOutfitsTab: { tabName: TotemCustomizationTabs; tabItemIndex: number }
  /** The newest error, until a screen resets it. */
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

/** Changes the user's data optimistically. `edits` keeps the change until the server has accepted it. */
export const editUserRecord = (state: CurrentUserState, edits: ProfileEdits): CurrentUserState => ({
  ...updateUserRecord(state, edits),
  edits: { ...state.edits, ...edits },
})

/**
 * Removes edits that the server has accepted or refused. If the user has changed a field again since the request, the
 * new edit stays.
 */
export const removeFinishedEdits = (state: CurrentUserState, sent: ProfileEdits): CurrentUserState => ({
  ...state,
  edits: Object.fromEntries(Object.entries(state.edits).filter(([field, value]) => value !== Reflect.get(sent, field))),
})

/** The edits for the profile request. Settings and interests are sent with separate requests. */
export const getEditsForProfileRequest = ({
  edits: { settings: _settings, interests: _interests, ...profile },
}: CurrentUserState): ProfileChange => profile

/** Returns the user's tags. Adds `tag` if it is missing. */
export const addUserTag = ({ user: { tags = [] } }: CurrentUserState, tag: UserTagType) =>
  tags.includes(tag) ? tags : [...tags, tag]

export const removeUserTag = ({ user: { tags = [] } }: CurrentUserState, tag: UserTagType) =>
  tags.filter((held) => held !== tag)

/**
 * Changes a badge. If the badge is unknown, adds it as achieved. If another badge has the same position in the profile,
 * that badge loses its position.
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
