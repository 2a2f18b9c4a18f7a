import { expect, it, vi } from 'vitest'
import { createComposition } from './composition'

const aComposition = (text = '') => {
  const composition = createComposition()
  composition.write(text)
  composition.field.current = { focus: vi.fn(), blur: vi.fn(), isFocused: () => false }
  return composition
}

it('empties the field for an answer or a change, and gives back what was being written', () => {
  const composition = aComposition('Draft')
  composition.reply('a')
  expect(composition.now).toMatchObject({ replyKey: 'a', text: '' })
  composition.write('Because')
  composition.stopAction()
  expect(composition.now).toMatchObject({ replyKey: undefined, text: 'Because' })
  composition.finish()
  expect(composition.now.text).toBe('Draft')

  composition.edit('b', 'Helo')
  expect(composition.now).toMatchObject({ editKey: 'b', text: 'Helo' })
  composition.reply('a')
  composition.stopAction()
  expect(composition.now).toMatchObject({ replyKey: undefined, editKey: undefined, text: 'Draft' })
  composition.finish()
  expect(composition.now.text).toBe('')
})

it('tells who shows whether something is written of no other change', () => {
  const composition = aComposition()
  const seen: boolean[] = []
  composition.isEmpty$.subscribe((isEmpty) => seen.push(isEmpty))
  for (const text of ['H', 'Hi', 'Hi!', '']) composition.write(text)
  composition.togglePanel()
  expect(seen).toEqual([true, false, true])
})

it('gives back what couldn’t be sent, in front of what was written since', () => {
  const composition = aComposition()
  composition.giveBack('Because', 'a')
  expect(composition.now).toMatchObject({ replyKey: 'a', text: 'Because' })
  composition.giveBack('Lost')
  composition.edit('b', 'Helo')
  composition.giveBack('First')
  composition.rest()
  expect(composition.now).toMatchObject({ editKey: undefined, replyKey: undefined, text: 'First\nLost\nBecause' })
  composition.giveBack('Zero', 'a')
  expect(composition.now).toMatchObject({ replyKey: undefined, text: 'Zero\nFirst\nLost\nBecause' })
})
