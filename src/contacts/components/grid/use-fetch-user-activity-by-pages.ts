import { useFocusEffect } from '@react-navigation/native'
import { useState } from 'react'
import { createPageFetcher, type FetchPageAction } from './page-fetcher'

/** Reads a long list as far as somebody scrolls, and its beginning each time that the screen is come back to. */
export const useFetchUserActivityByPages = (fetchAction: FetchPageAction) => {
  const [{ begin, ...handlers }] = useState(() => createPageFetcher(fetchAction))
  useFocusEffect(begin)
  return handlers
}
