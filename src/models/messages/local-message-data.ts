import type { DialogHistory } from './dialog-history'
import type { DialogMessage } from './dialog-message'
import { withUpdatedQuote } from './quotes'

/** The server doesn't know the user's new text yet. */
const withEdit = ({ changes }: DialogHistory, copy: DialogMessage): DialogMessage => {
  const what = changes.get(copy.tag)?.what
  return what && 'text' in what ? { ...copy, content: what.text, placeholder: what.text, meta: what.meta } : copy
}

/** A message as the server has it, with what only this phone knows; nothing for one that the user has removed. */
export const addLocalMessageData = (dialog: DialogHistory, copy: DialogMessage) => {
  const { messages, removed, removedCopy$ } = dialog
  if (removed.has(copy.tag)) return removedCopy$.next(copy)
  const { _source, _preview } = messages.get(copy.tag) ?? {}
  const known = withUpdatedQuote(dialog, withEdit(dialog, copy))
  return _source || _preview ? { ...known, _source, _preview } : known
}
