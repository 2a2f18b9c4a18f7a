import { beforeEach, describe, expect, it } from 'vitest'
import { createMessageWindow } from '@/models/chat/message-window'
import { createMessageGapTracker } from './message-gap-tracker'

interface Note {
  key: string
  at: number
  isUnsent?: boolean
  text?: string
  /** The message's id on the server. A message gets a new id when it is sent again. */
  id?: string
}

const options = {
  keyOf: ({ key }: Note) => key,
  isBefore: (one: Note, other: Note) => one.at < other.at,
  isSent: ({ isUnsent }: Note) => !isUnsent,
  isSettled: ({ isUnsent }: Note) => !isUnsent,
  idOf: ({ key, id = key }: Note) => id,
}

/** Creates a message. The number in the key is the time of the message: "a1" was written at second 1. */
const note = (key: string, more?: Partial<Note>): Note => ({ key, at: Number(key.slice(1)), ...more })
const notes = (keys: string) =>
  keys
    .split(' ')
    .filter(Boolean)
    .map((key) => note(key))

let window: ReturnType<typeof createMessageWindow<Note>>
let run: ReturnType<typeof createMessageGapTracker<Note>>
const held = () => window.keys.toReversed().join(' ')

/** Merges a page with these messages. By default, this is the newest page. */
const read = (keys: string, { askedAt = window.time, isNewest = true, isOldest = false } = {}) =>
  run.mergePage({ messages: notes(keys), askedAt, isNewest, isOldest }, run.outages)

beforeEach(() => {
  window = createMessageWindow(options)
  run = createMessageGapTracker(window, options)
  read('a3 b3 a5 a6')
})

it('sorts messages by time, and places unsent messages last', () => {
  for (const key of ['u4', 'v4']) run.add(note(key, { isUnsent: true }))
  for (const key of ['b5', 'b6', 'c5']) run.add(note(key))
  expect(held()).toBe('a3 b3 a5 b5 c5 a6 b6 u4 v4')
  run.add(note('v4'))
  expect(held()).toBe('a3 b3 v4 a5 b5 c5 a6 b6 u4')
})

describe('a fetched page', () => {
  it.each([
    ['messages were added and deleted', 'a5 a7', 'a3 b3 a5 a7'],
    ['several messages have the same time', 'b3 c3 a3 a6', 'b3 c3 a3 a6'],
    ['older messages are loaded, too', 'a6 a7', 'a3 b3 a5 a6 a7'],
  ])('replaces the loaded messages that it covers, when %s', (_, page, expected) => {
    read(page)
    expect(held()).toBe(expected)
  })

  it('removes all older messages if it is the oldest page', () => {
    read('a5 a6', { isOldest: true })
    expect(held()).toBe('a5 a6')
    expect(run.hasOldest).toBe(true)
    read('', { isOldest: true })
    expect(held()).toBe('')
  })

  it('doesn’t overwrite messages that have changed since the request', () => {
    window.put(note('u5', { isUnsent: true }))
    const askedAt = window.time
    window.put(note('a5', { text: 'edited' }))
    window.remove('a6')
    run.add(note('a7'))
    read('b3 a5 a6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a7 u5')
    expect(window.get('a5')?.text).toBe('edited')
  })

  it('doesn’t remove messages if the response to a later request has already arrived', () => {
    const askedAt = window.ask()
    read('a6 a7 a8', { askedAt: window.ask() })
    read('a5 a6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a6 a7 a8')
  })

  it('is outdated if the response to a later request has already arrived', () => {
    const early = { messages: notes('a5 a6'), askedAt: window.ask(), isNewest: true, isOldest: true }
    expect(run.isOvertaken(early)).toBe(false)
    read('a8 a9', { askedAt: window.ask() })
    expect(run.isOvertaken(early)).toBe(true)
  })

  it('keeps the same message objects if nothing has changed', () => {
    const { keys } = window
    const message = window.get('a5')
    read('b3 a5 a6')
    expect(window.keys).toBe(keys)
    expect(window.get('a5')).toBe(message)
  })
})

it('ignores a server event with a message that is older than all loaded messages', () => {
  for (const key of ['a2', 'c3', 'a4']) run.add(note(key))
  expect(held()).toBe('a3 b3 a4 a5 a6')
})

describe('after an outage', () => {
  beforeEach(() => {
    run.markOutdated()
    run.add(note('a20'))
  })

  it('older messages are hidden if the newest page leaves a gap, until the gap is closed', () => {
    expect(held()).toBe('a3 b3 a5 a6 a20')
    read('a19 a20')
    expect(run.hasNewest).toBe(false)
    expect(held()).toBe('a19 a20')
    read('a6 a12 a19', { isNewest: false })
    expect(run.hasNewest).toBe(true)
    expect(held()).toBe('a3 b3 a5 a6 a12 a19 a20')
  })

  it('messages count as missing if another outage happens during the fetch', () => {
    const { outages } = run
    run.markOutdated()
    run.mergePage({ messages: notes('a6 a20'), askedAt: window.time, isNewest: true, isOldest: false }, outages)
    expect(run.hasNewest).toBe(false)
  })
})

it('hides an older message if there may be a gap after it', () => {
  window = createMessageWindow(options)
  run = createMessageGapTracker(window, options)
  run.add(note('a1'))
  read('a8 a9')
  expect(held()).toBe('a8 a9')
  expect(run.hasNewest).toBe(true)
})

describe('messages with the same time', () => {
  const receive = (...messages: Note[]) => {
    for (const message of messages) {
      if (window.get(message.key)?.id !== message.id || !window.get(message.key)) run.add(message)
      run.receive(message)
    }
  }

  it('are placed below a page if they arrive during its fetch', () => {
    const askedAt = window.ask()
    receive(note('b6'), note('c6'))
    read('a6 b6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a6 b6 c6')
  })

  it('are in the server’s order if server events arrive after the fetch', () => {
    read('a6 d6 e6')
    receive(note('b6'), note('c6'), note('d6'), note('e6'), note('f6'))
    expect(held()).toBe('a3 b3 a5 a6 b6 c6 d6 e6 f6')
  })

  it('are in the server’s order if older pages are fetched later', () => {
    read('d6 e6')
    receive(note('c6'))
    read('b6 c6 d6', { isNewest: false })
    read('a6 b6', { isNewest: false })
    expect(held()).toBe('a3 b3 a5 a6 b6 c6 d6 e6')
  })

  it('are sorted again after one of them was sent again', () => {
    receive(note('b6', { id: '1' }), note('c6'), note('b6', { id: '2' }))
    expect(held()).toBe('a3 b3 a5 a6 c6 b6')
    const askedAt = window.ask()
    receive(note('c6', { id: '3' }))
    read('a6 c6 b6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a6 b6 c6')
  })
})
