import { expect, it } from 'vitest'
import { apiMessageAdapter } from './dialog-message'

it.each([
  { sticker: 5 },
  { reference: {} },
  { media: { aspectRatio: '1' } },
  { replyMessage: 'Hello' },
  { replyMessage: { id: 5, userName: 'Ben', text: {} } },
  { action: { text: 'Open', uri: [] } },
])('removes invalid metadata from a message that another phone has sent: %j', (odd) => {
  const meta: object = { edited: true, ...odd }
  expect(apiMessageAdapter({ meta }, '42').meta).toEqual({ edited: true })
})
