import { beforeEach, describe, expect, it } from 'vitest'
import { createMessageWindow } from '@/models/chat/message-window'
import { createMessageGapTracker } from './message-gap-tracker'

interface Note {
  key: string
  at: number
  isUnsent?: boolean
  text?: string
  /** The server gives another one when the message is sent again. */
  id?: string
}

const options = {
  keyOf: ({ key }: Note) => key,
  isBefore: (one: Note, other: Note) => one.at < other.at,
  isSent: ({ isUnsent }: Note) => !isUnsent,
  isSettled: ({ isUnsent }: Note) => !isUnsent,
  idOf: ({ key, id = key }: Note) => id,
}

/** "a1" was written at second 1. */
const note = (key: string, more?: Partial<Note>): Note => ({ key, at: Number(key.slice(1)), ...more })
const notes = (keys: string) =>
  keys
    .split(' ')
    .filter(Boolean)
    .map((key) => note(key))

let window: ReturnType<typeof createMessageWindow<Note>>
let run: ReturnType<typeof createMessageGapTracker<Note>>
const held = () => window.keys.toReversed().join(' ')

/** What the server lists, read from the newest message on unless told. */
const read = (keys: string, { askedAt = window.time, isNewest = true, isOldest = false } = {}) =>
  run.takeOver({ messages: notes(keys), askedAt, isNewest, isOldest }, run.doubts)

beforeEach(() => {
  window = createMessageWindow(options)
  run = createMessageGapTracker(window, options)
  read('a3 b3 a5 a6')
})

it('keeps messages of the same time in the order in which they came, and unsent ones last', () => {
  for (const key of ['u4', 'v4']) run.add(note(key, { isUnsent: true }))
  for (const key of ['b5', 'b6', 'c5']) run.add(note(key))
  expect(held()).toBe('a3 b3 a5 b5 c5 a6 b6 u4 v4')
  run.add(note('v4'))
  expect(held()).toBe('a3 b3 v4 a5 b5 c5 a6 b6 u4')
})

describe('a page', () => {
  it.each([
    ['brings what is new and lets go what is gone', 'a5 a7', 'a3 b3 a5 a7'],
    ['keeps the server’s order within a moment', 'b3 c3 a3 a6', 'b3 c3 a3 a6'],
    ['leaves alone what is older', 'a6 a7', 'a3 b3 a5 a6 a7'],
  ])('%s', (_, page, expected) => {
    read(page)
    expect(held()).toBe(expected)
  })

  it('of the whole list ends what is older, too, and an empty one ends all', () => {
    read('a5 a6', { isOldest: true })
    expect(held()).toBe('a5 a6')
    expect(run.hasOldest).toBe(true)
    read('', { isOldest: true })
    expect(held()).toBe('')
  })

  it('changes nothing that has come, changed or gone since it was asked for, nor what the server doesn’t have', () => {
    window.put(note('u5', { isUnsent: true }))
    const askedAt = window.time
    window.put(note('a5', { text: 'edited' }))
    window.remove('a6')
    run.add(note('a7'))
    read('b3 a5 a6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a7 u5')
    expect(window.get('a5')?.text).toBe('edited')
  })

  it('takes away nothing that was asked for later, whichever answer comes first', () => {
    const askedAt = window.ask()
    read('a6 a7 a8', { askedAt: window.ask() })
    read('a5 a6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a6 a7 a8')
  })

  it('that comes after the answer to a later question doesn’t say what is newest', () => {
    const early = { messages: notes('a5 a6'), askedAt: window.ask(), isNewest: true, isOldest: true }
    expect(run.isOvertaken(early)).toBe(false)
    read('a8 a9', { askedAt: window.ask() })
    expect(run.isOvertaken(early)).toBe(true)
  })

  it('that brings nothing new leaves the list and its messages the same', () => {
    const { keys } = window
    const message = window.get('a5')
    read('b3 a5 a6')
    expect(window.keys).toBe(keys)
    expect(window.get('a5')).toBe(message)
  })
})

it('leaves what is older than all it holds to those who read back', () => {
  for (const key of ['a2', 'c3', 'a4']) run.add(note(key))
  expect(held()).toBe('a3 b3 a4 a5 a6')
})

describe('after an outage', () => {
  beforeEach(() => {
    run.doubt()
    run.add(note('a20'))
  })

  it('what comes live doesn’t count as the run, and older messages wait until reading back has reached it', () => {
    expect(held()).toBe('a3 b3 a5 a6 a20')
    read('a19 a20')
    expect(run.isWhole).toBe(false)
    expect(held()).toBe('a19 a20')
    read('a6 a12 a19', { isNewest: false })
    expect(run.isWhole).toBe(true)
    expect(held()).toBe('a3 b3 a5 a6 a12 a19 a20')
  })

  it('a reading that another outage has interrupted doesn’t close the gap', () => {
    const { doubts } = run
    run.doubt()
    run.takeOver({ messages: notes('a6 a20'), askedAt: window.time, isNewest: true, isOldest: false }, doubts)
    expect(run.isWhole).toBe(false)
  })
})

it('without a run, what came live before the page was read is read again with the older ones', () => {
  window = createMessageWindow(options)
  run = createMessageGapTracker(window, options)
  run.add(note('a1'))
  read('a8 a9')
  expect(held()).toBe('a8 a9')
  expect(run.isWhole).toBe(true)
})

describe('of messages with the same time', () => {
  const hear = (...messages: Note[]) => {
    for (const message of messages) {
      if (window.get(message.key)?.id !== message.id || !window.get(message.key)) run.add(message)
      run.hear(message)
    }
  }

  it('those heard while a page was on its way stand below it', () => {
    const askedAt = window.ask()
    hear(note('b6'), note('c6'))
    read('a6 b6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a6 b6 c6')
  })

  it('those heard later than they were read stand in the server’s order', () => {
    read('a6 d6 e6')
    hear(note('b6'), note('c6'), note('d6'), note('e6'), note('f6'))
    expect(held()).toBe('a3 b3 a5 a6 b6 c6 d6 e6 f6')
  })

  it('older pages join in before those heard late', () => {
    read('d6 e6')
    hear(note('c6'))
    read('b6 c6 d6', { isNewest: false })
    read('a6 b6', { isNewest: false })
    expect(held()).toBe('a3 b3 a5 a6 b6 c6 d6 e6')
  })

  it('one that was sent again stands last', () => {
    hear(note('b6', { id: '1' }), note('c6'), note('b6', { id: '2' }))
    expect(held()).toBe('a3 b3 a5 a6 c6 b6')
    const askedAt = window.ask()
    hear(note('c6', { id: '3' }))
    read('a6 c6 b6', { askedAt })
    expect(held()).toBe('a3 b3 a5 a6 b6 c6')
  })
})
