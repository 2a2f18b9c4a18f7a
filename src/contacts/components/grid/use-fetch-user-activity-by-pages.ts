import { useFocusEffect } from '@react-navigation/native'
import { useState } from 'react'
import { createPageFetcher, type FetchPageAction } from './page-fetcher'

/** Fetches a long list of people as the user scrolls. Fetches the first page each time the screen gains focus. */
export const useFetchUserActivityByPages = (fetchAction: FetchPageAction) => {
  const [{ begin, ...handlers }] = useState(() => createPageFetcher(fetchAction))
  useFocusEffect(begin)
  return handlers
}
