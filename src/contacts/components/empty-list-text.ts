import type { Observable } from 'rxjs'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import type { EmptyListText } from './grid/empty-list-placeholder'

/** What a list says in place of "nobody yet" while it can't be read. It fills by itself after that. */
export const unavailableListText = {
  title: strings['unread-list-title'],
  subtitle: strings['unread-list-subtitle'],
}

interface Selectors {
  isUnknown$: Observable<boolean>
  isAwaited$: Observable<boolean>
}

/** That there is nobody is said only once it is known. */
export const useEmptyListText = ({ isUnknown$, isAwaited$ }: Selectors, nobody: EmptyListText) => {
  const isUnknown = useStream(isUnknown$)
  const isAwaited = useStream(isAwaited$)
  if (isAwaited) return undefined
  return isUnknown ? unavailableListText : nobody
}
