import type { DialogHistory } from './dialog-history'
import type { DialogMessage } from './dialog-message'
import { withQuoteOfNow } from './quotes'

/** A message as the server has it, with what only this phone knows; nothing for one that the user has removed. */
export const acceptCopy = (dialog: DialogHistory, copy: DialogMessage) => {
  const { messages, removed, removedCopy$ } = dialog
  if (removed.has(copy.tag)) return removedCopy$.next(copy)
  const { _source, _preview } = messages.get(copy.tag) ?? {}
  return withQuoteOfNow(dialog, _source || _preview ? { ...copy, _source, _preview } : copy)
}
