import { afterEach, describe, expect, it, vi } from 'vitest'
import { GCConnection } from '@/api/group-chat'
import { shortenRetryPauses } from '@/api/testing/shorten-retry-pauses'
import { outcomeOf } from '@/core/framework'
import { testSession } from '@/models/testing/test-session'
import { groupChatsApi } from './group-chats-api'
import { phone, server, soon } from './testing/phone'

afterEach(() => void vi.restoreAllMocks())

const readOlder = () => outcomeOf(phone.model.actions.getPreviousMessages, { groupId: phone.group._id })

describe('a group’s messages', () => {
  it('come page by page, and those that others write by themselves', async () => {
    server.writeMany(120)
    await phone.open()
    expect(phone.texts).toEqual(server.texts.slice(0, 50))
    server.write('Who has the keys?')
    await soon(() => expect(phone.texts[0]).toBe('Who has the keys?'))

    while (!phone.model.selectors.allMessagesLoaded(phone.group._id)) await readOlder()
    expect(phone.texts).toEqual(server.texts)
    expect(server.pages).toEqual([
      [76, 50],
      [26, 50],
      [0, 26],
    ])
  })

  it('aren’t hidden by a row of notices', async () => {
    server.writeMany(60, { type: 'system' })
    await phone.open()
    await soon(() => expect(phone.texts).toEqual(server.texts))
  })

  it('come by themselves as soon as they can be read', async () => {
    shortenRetryPauses()
    await phone.turnOff()
    vi.spyOn(groupChatsApi, 'apiGetMessages').mockResolvedValueOnce(undefined)
    phone.turnOn()
    await phone.signedIn()
    const opening = outcomeOf(phone.model.actions.getNewMessages, { groupId: phone.group._id, isInitial: true })
    expect(await opening).toBe('failed')
    await soon(() => expect(phone.texts).toEqual(server.texts))
  })

  it('are complete after a break, and whoever reads further up stays there', async () => {
    shortenRetryPauses()
    server.writeMany(120)
    await phone.open()
    await readOlder()
    expect(phone.texts).toHaveLength(100)
    testSession.backEnd.closeSockets()
    await soon(() => expect(GCConnection.isOnline).toBe(false))
    server.writeMany(40)
    server.remove([phone.messages[80]?.id])
    await soon(() => expect(phone.texts).toEqual(server.texts.slice(0, 139)))

    testSession.backEnd.closeSockets()
    await soon(() => expect(GCConnection.isOnline).toBe(false))
    server.writeMany(60)
    await soon(() => expect(phone.texts).toEqual(server.texts.slice(0, 50)))
  })
})
