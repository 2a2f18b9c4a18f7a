import { persisted, StorageKeys } from '@/core/storage'
import { MINUTE } from '@/core/utilities/duration'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { hasMedia } from '../people/user-event'

export enum NewStarsError {
  Unknown = 'Unknown',
}

interface Banners {
  /** The days whose stars the user has looked at, by the minute in which they began. */
  shownBanners: Record<string, true>
}

/** A few people whom the back end suggests for a day. */
export interface NewStarsState extends PeopleState, Banners {
  /** The last failure. Stays until a reset. */
  error?: NewStarsError
}

const place = persisted<Banners>(StorageKeys.NewStars)

export const restoreNewStars = (): NewStarsState => {
  const people = createPeopleList({
    key: StorageKeys.NewStars,
    name: 'newStars',
    isPruned: () => true,
    isAdmitted: hasMedia,
  })
  return { people, shownBanners: place.seed({ shownBanners: {} }).shownBanners }
}

export const storeShownNewStarsBanners = ({ shownBanners }: NewStarsState) =>
  void place.storeToPersistence({ shownBanners })

/** When the first of them was suggested; nothing while there is nobody. */
export const getNewStarsStartTime = ({ people }: NewStarsState) => people.get(people.ids.at(-1) ?? '')?.timestamp

/** Under which a day's banner is remembered. */
export const getNewStarsBannerKey = (timestamp: number) => String(Math.round(timestamp / MINUTE) * MINUTE)

/** Whether the user has looked at the stars of now. */
export const isNewStarsBannerHidden = (state: NewStarsState) =>
  getNewStarsBannerKey(getNewStarsStartTime(state) ?? 0) in state.shownBanners

export const hideNewStarsBanner = (state: NewStarsState, { timestamp }: { timestamp: number }): NewStarsState => ({
  ...state,
  shownBanners: { ...state.shownBanners, [getNewStarsBannerKey(timestamp)]: true },
})

export const removeAllNewStars = (state: NewStarsState): NewStarsState => {
  for (const userId of state.people.ids) state.people.remove(userId)
  return { ...state }
}

export const setError = (state: NewStarsState, { error }: { error: NewStarsError }): NewStarsState => ({
  ...state,
  error,
})

export const reset = ({ people }: NewStarsState): NewStarsState => {
  people.clear()
  place.removeFromPersistence()
  return { people, shownBanners: {} }
}
