import type { DialogHistory } from './dialog-history'
import type { DialogMessage } from './dialog-message'
import { withUpdatedQuote } from './quotes'

/** Adds the user's edit to the server's copy of a message, if the server doesn't have the edit yet. */
const withEdit = ({ changes }: DialogHistory, copy: DialogMessage): DialogMessage => {
  const what = changes.get(copy.tag)?.what
  return what && 'text' in what ? { ...copy, content: what.text, placeholder: what.text, meta: what.meta } : copy
}

/**
 * Adds local data, such as the path of a photo, to the server's copy of a message. Returns undefined if the user has
 * removed the message, but the server hasn't.
 */
export const addLocalMessageData = (dialog: DialogHistory, copy: DialogMessage) => {
  const { messages, removed, removedCopy$ } = dialog
  if (removed.has(copy.tag)) return removedCopy$.next(copy)
  const { _source, _preview } = messages.get(copy.tag) ?? {}
  const known = withUpdatedQuote(dialog, withEdit(dialog, copy))
  return _source || _preview ? { ...known, _source, _preview } : known
}
