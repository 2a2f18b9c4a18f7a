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
 * With its messages, and with the match from which it came: the server forgets that, too. A refusal brings it back, so
 * the messages stay until then: those that were never sent are nowhere else.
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
      const isGone = statusOf(error) === 404 || people.hasLeft(userId, moment) // the server has told so itself
      if (!isGone) {
        if (chat && !people.get(userId)) deps.add(label, { userId, event: chat })
        throw error
      }
    }
    deps.removeMessages({ userId })
    const hasEnded = chat?.['event-id'] === '' || people.hasLeft(userId, moment)
    if (!hasEnded) deps.removeMatch({ userId }) // else it went then, and there may be a new one
  }),
)

/**
 * The server lists a chat no more. After a block it stays here until the user deletes it. If it was deleted on another
 * phone, there are no messages either, and it leaves. So it does with an account that was deleted: nobody can open it.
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
    const isBack = chat?.['event-id'] // with a new message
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
