import type { Observable } from 'rxjs'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import type { EmptyListText } from './grid/empty-list-placeholder'

/** The text for a list that couldn't be fetched. */
export const unavailableListText = {
  title: strings['unread-list-title'],
  subtitle: strings['unread-list-subtitle'],
}

interface Selectors {
  isUnknown$: Observable<boolean>
  isFirstFetchPending$: Observable<boolean>
}

/** The text for an empty list. Undefined during the first request. */
export const useEmptyListText = ({ isUnknown$, isFirstFetchPending$ }: Selectors, nobody: EmptyListText) => {
  const isUnknown = useStream(isUnknown$)
  const isFirstFetchPending = useStream(isFirstFetchPending$)
  if (isFirstFetchPending) return undefined
  return isUnknown ? unavailableListText : nobody
}
