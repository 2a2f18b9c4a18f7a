import { expect, it, vi } from 'vitest'
import { createComposition } from './composition'

const aComposition = (text?: string) => {
  const composition = createComposition(text)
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
  expect(composition.draft).toBe('Draft')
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
