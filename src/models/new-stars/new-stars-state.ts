import { persisted, StorageKeys } from '@/core/storage'
import { MINUTE } from '@/core/utilities/duration'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { hasMedia } from '../people/user-event'

export enum NewStarsError {
  Unknown = 'Unknown',
}

interface Banners {
  /**
   * The banners that are hidden, because the user has seen these new stars (suggested people). `getNewStarsBannerKey`
   * returns the keys.
   */
  shownBanners: Record<string, true>
}

/** The new stars: a few people whom the server suggests for a day. */
export interface NewStarsState extends PeopleState, Banners {
  /** The newest error. Stays until the state is reset. */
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

/** In ms. The time when the server suggested the first of the new stars. Undefined if there are no new stars. */
export const getNewStarsStartTime = ({ people }: NewStarsState) => people.get(people.ids.at(-1) ?? '')?.timestamp

/** Returns the key of a banner in `shownBanners`. The key is the time of the first suggestion, rounded to a minute. */
export const getNewStarsBannerKey = (timestamp: number) => String(Math.round(timestamp / MINUTE) * MINUTE)

/** Whether the banner for the current new stars is hidden, because the user has seen them. */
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
