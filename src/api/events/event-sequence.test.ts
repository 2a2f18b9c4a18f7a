import { describe, expect, it } from 'vitest'
import type { ServerEventFrame } from '@/api/rest/records'
import { createEventChannel, createEventSequence } from './event-sequence'

const frame = (sync: string | undefined, payload: unknown, label = 'greeting'): ServerEventFrame => ({
  label,
  payload,
  sync,
})
const a = frame('101', 'a')
const b = frame('102', 'b')
const c = frame('103', 'c')
const signal = frame(undefined, 'signal')
const coins = (sync: string, balance: number) => frame(sync, { balance }, 'account:credits')
const leaves = (sync: string, balance: number, kind: 'credited' | 'debited') =>
  frame(sync, { balance }, `event.currencies.${kind}`)

type Case = [arriving: ServerEventFrame[][], delivered: unknown[], token: string | undefined]

/** `arriving` has one list of frames for each connection. The lists arrive one after another. */
const cases: Record<string, Case> = {
  'a replay after a poll': [
    [
      [a, b],
      [a, b, c],
    ],
    ['a', 'b', 'c'],
    '103',
  ],
  'a poll that returns older events': [
    [
      [a, b, c],
      [a, b],
    ],
    ['a', 'b', 'c'],
    '103',
  ],
  'a missing event that arrives later': [
    [
      [a, c],
      [a, b, c],
    ],
    ['a', 'c', 'b'],
    '103',
  ],
  'two events with one token': [
    [
      [a, frame('101', 'b')],
      [a, frame('101', 'b')],
    ],
    ['a', 'b'],
    '101',
  ],
  'two events with the same content': [[[frame('101', 'a'), frame('102', 'a')]], ['a', 'a'], '102'],
  'the same frame twice on one connection': [[[a, a]], ['a'], '101'],
  'tokens of different length': [[[frame('99', 'a'), frame('100', 'b'), frame('99', 'a')]], ['a', 'b'], '100'],
  'a frame that has only a token': [[[{ sync: '200' }], [a]], ['a'], '200'],
  'a token that isn’t a number': [[[frame('newest', 'a')]], ['a'], undefined],
  'equal frames without a token': [[[a, signal, signal]], ['a', 'signal', 'signal'], '101'],
  'a frame without a token on two connections': [
    [
      [a, signal, b],
      [a, signal, b],
    ],
    ['a', 'signal', 'b'],
    '102',
  ],
  'an older balance after a newer one': [
    [[coins('102', 50)], [coins('101', 40), coins('102', 50)]],
    [{ balance: 50 }],
    '102',
  ],
  'an older balance in an event of another type': [
    [[leaves('102', 50, 'debited')], [leaves('101', 80, 'credited')]],
    [{ balance: 50 }],
    '102',
  ],
  'frames with "type" and "details" instead of "label" and "payload"': [
    [[{ type: 'x', details: 'a', payload: {}, sync: '1' }]],
    ['a'],
    '1',
  ],
}

const listen = (sequence: ReturnType<typeof createEventSequence>, frames: ServerEventFrame[], token?: string) => {
  const way = createEventChannel(token)
  return frames.flatMap((each) => sequence.accept(each, way)?.payload ?? [])
}

describe('the sequence of server events', () => {
  it.each(Object.entries(cases))(
    'delivers each new event only once, even with %s',
    (_, [arriving, delivered, token]) => {
      const sequence = createEventSequence(() => '100')
      expect(arriving.flatMap((frames) => listen(sequence, frames))).toEqual(delivered)
      expect(sequence.token).toBe(token)
    },
  )

  it('includes events from the time before the socket opened', () => {
    const sequence = createEventSequence(() => '100')
    listen(sequence, [a])
    sequence.opened()
    listen(sequence, [c])
    expect(sequence).toMatchObject({ readFrom: '101', token: '103' })

    sequence.caughtUp('101')
    expect(sequence.readFrom).toBe('103')
  })

  it.each([
    { what: 'its start time if there are newer events', newest: '105', from: '100' },
    { what: 'the newest event if this event is older than the start time', newest: '99', from: '99' },
  ])('begins with $what', ({ newest, from }) => {
    const sequence = createEventSequence(() => '100')
    listen(sequence, [{ sync: newest }])
    sequence.caughtUp()
    expect(sequence.readFrom).toBe(from)
  })

  it('delivers a missing event after 5000 newer events', () => {
    const sequence = createEventSequence(() => '100')
    const many = Array.from({ length: 5000 }, (_, index) => frame(`${index + 102}`, index))
    sequence.opened()
    listen(sequence, many)
    expect(listen(sequence, [a, ...many])).toEqual(['a'])
  })

  it('delivers 5000 events only once if the server repeats them', () => {
    const sequence = createEventSequence(() => '100')
    const many = Array.from({ length: 5000 }, (_, index) => frame(`${index + 1}`, index))
    expect(listen(sequence, many)).toHaveLength(5000)
    expect(listen(sequence, many)).toEqual([])
  })
})
