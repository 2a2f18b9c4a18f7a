import { expect, it, vi } from 'vitest'
import { createComposition } from './composition'

const aComposition = (text?: string) => {
  const composition = createComposition(text)
  composition.field.current = { focus: vi.fn(), blur: vi.fn(), isFocused: () => false }
  return composition
}

it('answers one message or changes one, and ends with an empty field when a change is given up', () => {
  const composition = aComposition('Draft')
  composition.reply('a')
  expect(composition.now).toMatchObject({ replyKey: 'a', text: '' })
  composition.write('Because')
  composition.stopAction()
  expect(composition.now).toMatchObject({ replyKey: undefined, text: 'Because' })

  composition.reply('a')
  composition.edit('b', 'Helo')
  expect(composition.now).toMatchObject({ replyKey: undefined, editKey: 'b', text: 'Helo' })
  composition.stopAction()
  expect(composition.now).toMatchObject({ editKey: undefined, text: '' })
})

it('tells who shows whether something is written of no other change', () => {
  const composition = aComposition()
  const seen: boolean[] = []
  composition.isEmpty$.subscribe((isEmpty) => seen.push(isEmpty))
  for (const text of ['H', 'Hi', 'Hi!', '']) composition.write(text)
  composition.togglePanel()
  expect(seen).toEqual([true, false, true])
})
