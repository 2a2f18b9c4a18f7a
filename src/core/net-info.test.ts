import { afterEach, expect, it, vi } from 'vitest'
import type { ConnectionState } from '@/platform/network/network'
import { NetInfo } from './net-info'

const phone = vi.hoisted(() => ({
  answer: (_state: ConnectionState) => {},
  tell: (_state: ConnectionState) => {},
}))
vi.mock('@/platform/network/network', () => ({
  fetchConnectionState: () => new Promise((answer) => Object.assign(phone, { answer })),
  onConnectionChange: (tell: typeof phone.tell) => {
    phone.tell = tell
    return () => {}
  },
}))

afterEach(() => NetInfo.stop())

it('emits each change of the phone’s network connection', async () => {
  const mobile = { type: 'cellular', isConnected: true, details: { cellularGeneration: '4g' } }
  const wifi = { type: 'wifi', isConnected: true, details: { ssid: 'home' } }
  const seen: string[] = []
  const following = NetInfo.effectiveConnectionType$.subscribe((type) => seen.push(type))
  expect(NetInfo.connectionState).toMatchObject({ type: 'unknown', isConnected: null })

  NetInfo.start()
  phone.answer(mobile)
  await vi.waitFor(() => expect(NetInfo.effectiveConnectionType).toBe('4g'))
  phone.tell(mobile)
  phone.tell(wifi)
  NetInfo.stop()
  phone.tell(mobile)

  expect(seen).toEqual(['unknown', '4g', '4g', 'unknown'])
  expect(NetInfo.connectionType).toBe('wifi')
  following.unsubscribe()
})
