import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import { bootstrap } from '@/core/bootstrap'
import { ConfigProvider, config } from '@/core/configuration'
import { initialLocalStorage, load, StorageKeys } from '@/core/storage'
import { getCurrentHosts, resetHosts, setHosts } from './switch-hosts'

const ownHost = () => config.config.api.host

beforeEach(() => {
  api.setHostAndServer(ownHost())
  bootstrap.setInitialized(true)
})
afterEach(() => {
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
})

it('restarts the application when the API host changes', async () => {
  const changeHost = vi.spyOn(ConfigProvider, 'changeHost').mockResolvedValue()
  await setHosts(['api.other.localhost'], '')
  expect(changeHost).toHaveBeenCalledOnce()
  expect(api.host).toBe('api.other.localhost')
  expect(bootstrap.isInitialized).toBe(false)

  await vi.waitFor(() => expect(bootstrap.isInitialized).toBe(true), 3000)
  expect(await load(StorageKeys.ApiHost)).toBe('api.other.localhost')
})

it('changes the chat host without a restart', async () => {
  const [, pushHost] = getCurrentHosts()
  await setHosts([ownHost(), '', 'chat.other.localhost'], '60000')

  expect(bootstrap.isInitialized).toBe(true)
  expect(getCurrentHosts().slice(0, 3)).toEqual([ownHost(), pushHost, 'chat.other.localhost'])
  expect(initialLocalStorage[StorageKeys.NotificationsScreenTimeDiff]).toBe(60_000)
})

it('resets all hosts to their configured values', async () => {
  const configured = getCurrentHosts()
  await setHosts(['a.localhost', 'b.localhost', 'c.localhost', 'd.localhost', 'http://e.localhost/'], '1')
  await resetHosts()

  expect(getCurrentHosts()).toEqual(configured)
  expect(api.host).toBe(ownHost())
})
