import { useFocusEffect } from '@react-navigation/native'
import { useState } from 'react'
import { createReading, type FetchAction } from './page-reading'

/** Reads a long list as far as somebody scrolls, and its beginning each time that the screen is come back to. */
export const useFetchUserActivityByPages = (fetchAction: FetchAction) => {
  const [{ begin, ...handlers }] = useState(() => createReading(fetchAction))
  useFocusEffect(begin)
  return handlers
}
