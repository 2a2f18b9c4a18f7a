import { afterEach, describe, expect, it, vi } from 'vitest'
import { GCConnection } from '@/api/group-chat'
import { shortenRetryPauses } from '@/api/testing/shorten-retry-pauses'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { groupChatsApi } from './group-chats-api'
import { groupOnServer, phone, waitUntil } from './testing/phone'

afterEach(() => void vi.restoreAllMocks())

const readOlder = () => outcomeOf(phone.model.actions.getPreviousMessages, { groupId: phone.group._id })

describe('the messages of a group', () => {
  it('are fetched page by page', async () => {
    groupOnServer.writeMany(120)
    await phone.open()
    expect(phone.texts).toEqual(groupOnServer.texts.slice(0, 50))
    groupOnServer.write('Who has the keys?')
    await waitUntil(() => expect(phone.texts[0]).toBe('Who has the keys?'))

    while (!phone.model.selectors.allMessagesLoaded(phone.group._id)) await readOlder()
    expect(phone.texts).toEqual(groupOnServer.texts)
    expect(groupOnServer.pages).toEqual([
      [76, 50],
      [26, 50],
      [0, 26],
    ])
  })

  it('are fetched from the next page if a page has only system messages', async () => {
    groupOnServer.writeMany(60, { type: 'system' })
    await phone.open()
    await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts))
  })

  it('are fetched again automatically after a request has failed', async () => {
    shortenRetryPauses()
    await phone.turnOff()
    vi.spyOn(groupChatsApi, 'apiGetMessages').mockResolvedValueOnce(undefined)
    phone.turnOn()
    await phone.signedIn()
    const opening = outcomeOf(phone.model.actions.getNewMessages, { groupId: phone.group._id, isInitial: true })
    expect(await opening).toBe('failed')
    await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts))
  })

  it('have no gaps after an outage', async () => {
    shortenRetryPauses()
    groupOnServer.writeMany(120)
    await phone.open()
    await readOlder()
    expect(phone.texts).toHaveLength(100)
    testSession.backEnd.closeSockets()
    await waitUntil(() => expect(GCConnection.isOnline).toBe(false))
    groupOnServer.writeMany(40)
    groupOnServer.remove([phone.messages[80]?.id])
    await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts.slice(0, 139)))

    testSession.backEnd.closeSockets()
    await waitUntil(() => expect(GCConnection.isOnline).toBe(false))
    groupOnServer.writeMany(60)
    await waitUntil(() => expect(phone.texts).toEqual(groupOnServer.texts.slice(0, 50)))
  })
})
