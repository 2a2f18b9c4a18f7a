import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { connectToBackEnd } from '@/api/testing/back-end'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import type { BackEnd } from '../../../server/back-end'
import { useReportModal } from './use-report-modal'

vi.mock('@/platform/dialogs/alert', () => ({
  showAlert: (_: string, __: string, [first]: { onPress: () => void }[]) => first?.onPress(),
}))
vi.mock('@/platform/pictures/preload-images', () => ({ preloadNextImages: () => {} }))

let backEnd: BackEnd
beforeEach(async () => {
  const { auth, currentUser, swipes } = context
  backEnd = await connectToBackEnd()
  await outcomeOf(auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  await outcomeOf(currentUser.actions.fetchUser, undefined)
  await outcomeOf(currentUser.actions.fetchUserTotem, undefined)
  await outcomeOf(swipes.actions.fetchUsers, undefined)
})
afterEach(async () => {
  context.auth.actions.logout()
  await backEnd.close()
})

const feed = { path: /weighted$/ }
const ids = () => context.swipes.selectors.cards.map(({ user }) => user.id)
const readFeed = () => outcomeOf(context.swipes.actions.fetchUsers, { reload: true })

/** Blocks a person. The returned function waits until the server has saved the block. */
const block = (userId: string) => {
  useReportModal({ userId, leave: () => {} }).onBlockPress()
  expect(ids()).not.toContain(userId)
  return () => vi.waitFor(() => expect(context.blockedUsers.selectors.blockedUsers).toContain(userId))
}

it('hides a blocked person when the feed is fetched before the server saves the block', async () => {
  const [userId = ''] = ids()
  const goOn = backEnd.faults.hold({ method: 'POST', path: /tags$/ })
  const blocked = block(userId)
  await readFeed()
  goOn()
  await blocked()
  expect(ids()).not.toContain(userId)
})

it('hides a blocked person when an earlier request for the feed ends after the block', async () => {
  const [userId = ''] = ids()
  let answers = 0
  backEnd.faults.alter(feed, (users) => (answers++ === 0 ? [{ ...users[0], id: userId }, ...users] : users))
  const goOn = backEnd.faults.hold(feed)
  readFeed()
  await vi.waitFor(() => expect(backEnd.requests.find(feed)).toHaveLength(2))
  await block(userId)()
  goOn()
  await vi.waitFor(() => expect(context.swipes.selectors.isLoading).toBe(false))
  expect(ids()).not.toContain(userId)
})
