// @vitest-environment happy-dom
import { act, createElement } from 'react'
import { createRoot } from 'react-dom/client'
import { beforeEach, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import { Annals } from '@/core/analytics'
import type { ShareOutcome } from '@/platform/sharing/share'
import { getShareUrl } from '@/platform/sharing/share-urls'
import { useShareActions } from './use-share-actions'

const phone = vi.hoisted(() => ({ userId: '', outcome: 'shared' as ShareOutcome }))

vi.mock('@/hooks/current-user', () => ({ useCurrentUserId: () => phone.userId }))
vi.mock('@/platform/sharing/share', () => ({
  shareLink: async () => phone.outcome,
  shareLinkToApplication: async () => phone.outcome,
}))

const toAccount = vi.fn(async () => {
  throw new Error('no connection')
})
const [withoutAuth, withAuth] = [vi.spyOn(Annals, 'trackEventWithoutAuth'), vi.spyOn(Annals, 'trackEvent')]
vi.spyOn(api, 'user').mockReturnValue({ actions: { shared: { post: toAccount } } } as never)

beforeEach(() => {
  for (const report of [toAccount, withoutAuth, withAuth]) report.mockClear()
  withoutAuth.mockReturnValue()
  withAuth.mockReturnValue()
})

type Way = keyof ReturnType<typeof useShareActions>

const ShareButton = ({ way }: { way: Way }) =>
  createElement('button', { type: 'button', onClick: useShareActions('', 'kittysu')[way] })

const share = async (way: Way) => {
  const page = document.createElement('div')
  document.body.replaceChildren(page)
  await act(async () => createRoot(page).render(createElement(ShareButton, { way })))
  await act(async () => page.querySelector('button')?.click())
}

it.each([
  ['shareDefault', 'other'],
  ['shareToFBMessenger', 'fb_messenger'],
  ['shareToTwitter', 'twitter'],
  ['shareToFacebook', 'facebook'],
] as const)('%s tracks only a successful share', async (way, sharingMethod) => {
  const payload = { totem: 'kittysu', sharingMethod }

  for (phone.outcome of ['cancelled', 'failed'] as const) await share(way)
  expect(withoutAuth).not.toHaveBeenCalled()

  phone.outcome = 'shared'
  phone.userId = ''
  await share(way)
  expect(withoutAuth).toHaveBeenCalledExactlyOnceWith('share-result-totem', payload)
  expect(toAccount).not.toHaveBeenCalled()

  phone.userId = '7'
  await share(way)
  expect(toAccount).toHaveBeenCalledExactlyOnceWith({ user: '7', type: 'personality' })
  expect(withAuth).toHaveBeenCalledExactlyOnceWith('share-totem', payload)
  expect(withoutAuth).toHaveBeenCalledOnce()
})

it('adds the complete link to the URL of each provider’s share page', () => {
  const link = 'https://store.example/app?id=1&from=a friend#top'
  expect(new URL(getShareUrl('twitter', link)).searchParams.get('url')).toBe(link)
  expect(new URL(getShareUrl('facebook', link)).searchParams.get('u')).toBe(link)
  expect(new URL(getShareUrl('messenger', link)).searchParams.get('link')).toBe(link)
})
