import { Annals, AnnalsEvents } from '@/core/analytics'
import { statusOf } from '@/core/errors'
import { type ActionOptions, createUseCase, LoadState } from '@/core/framework'
import { retryUntilSuccess, stopRetriesWhenRefused } from '@/core/retries'
import { latest, type Work } from '@/core/work'
import { runCallsInOrderPerPerson, runLatestCallPerPerson } from '../people/run-calls-per-person'
import { addPerson, fetchPeople, markPersonAsRead } from '../people/use-cases'
import type { ContactsDeps } from './contacts-reducers'

const { action: fetchContactsAction } = createUseCase(
  'contacts.fetch-contacts',
  latest(async (payload: ActionOptions | void, work: Work<ContactsDeps>) => {
    const { deps, label } = work
    deps.setLoadState(label, LoadState.Pending)
    await fetchPeople(payload, work)
    deps.setLoadState(label, LoadState.Fulfilled)
  }),
)

const { action: addContactAction } = createUseCase('contacts.add-contact', runLatestCallPerPerson(addPerson))
const { action: markAsReadAction } = createUseCase('contacts.mark-as-read', runCallsInOrderPerPerson(markPersonAsRead))

/**
 * Deletes a chat and its match. The messages stay until the server has responded, because the chat returns if the
 * deletion fails.
 */
const { action: deleteContactAction } = createUseCase(
  'contacts.delete-contact',
  runCallsInOrderPerPerson(async ({ userId }, { deps, label, request }: Work<ContactsDeps>) => {
    const { people } = deps.getState()
    const chat = people.get(userId)
    deps.remove(label, { userId })
    const { moment } = people
    Annals.trackEvent(AnnalsEvents.DeleteChat, { attendeeId: userId })
    try {
      if (chat?.['event-id'])
        await people.whileWriting(
          userId,
          request((me) => deps.apiDelete(me, chat['event-id'])),
        )
    } catch (error) {
      // Whether the server has deleted the chat in spite of the error.
      const isGone = statusOf(error) === 404 || people.hasLeft(userId, moment)
      if (!isGone) {
        if (chat && !people.get(userId)) deps.add(label, { userId, event: chat })
        throw error
      }
    }
    deps.removeMessages({ userId })
    const hasEnded = chat?.['event-id'] === '' || people.hasLeft(userId, moment)
    // If the chat had already ended, an existing match must be a new one. So this match stays.
    if (!hasEnded) deps.removeMatch({ userId })
  }),
)

/**
 * Call this when the server no longer has a chat, or the other person's profile. Removes the chat if the other person's
 * account was deleted, or if the chat has no messages. If the other person has only blocked the user, the chat stays.
 */
const { action: leaveIfDeletedAction } = createUseCase(
  'contacts.leave-if-deleted',
  runLatestCallPerPerson(async ({ userId }, { deps, label, request }: Work<ContactsDeps>) => {
    const isGone = await request(() => deps.apiGetUser(userId), stopRetriesWhenRefused(retryUntilSuccess)).then(
      () => false,
      (error) => statusOf(error) === 404,
    )
    if (isGone) {
      deps.remove(label, { userId })
      deps.removeMessages({ userId })
      return deps.removeMatch({ userId })
    }
    const outcome = await request(() => deps.readMessages({ userId }))
    const chat = deps.getState().people.get(userId)
    // After a new message, the server lists the chat again, so the chat stays.
    const isBack = chat?.['event-id']
    if (outcome !== 'done' || isBack || !chat) return
    if (deps.hasMessages(userId)) return deps.add(label, { userId, event: { ...chat, _isUnlisted: true } })
    deps.remove(label, { userId })
  }),
)

const { action: resetAction } = createUseCase(
  'contacts.reset',
  latest((_: void, { deps, label }: Work<ContactsDeps>) => deps.reset(label)),
)

export const contactsActions = {
  fetchContacts: fetchContactsAction,
  addContact: addContactAction,
  markAsRead: markAsReadAction,
  deleteContact: deleteContactAction,
  leaveIfDeleted: leaveIfDeletedAction,
  reset: resetAction,
}
