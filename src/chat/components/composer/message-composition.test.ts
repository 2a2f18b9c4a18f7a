import { expect, it, vi } from 'vitest'
import { createMessageComposition } from './message-composition'

const aComposition = (text = '') => {
  const composition = createMessageComposition()
  composition.write(text)
  composition.field.current = { focus: vi.fn(), blur: vi.fn(), isFocused: () => false }
  return composition
}

it('restores the draft after a reply or an edit', () => {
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

it('doesn’t emit isEmpty$ for each letter', () => {
  const composition = aComposition()
  const seen: boolean[] = []
  composition.isEmpty$.subscribe((isEmpty) => seen.push(isEmpty))
  for (const text of ['H', 'Hi', 'Hi!', '']) composition.write(text)
  composition.togglePanel()
  expect(seen).toEqual([true, false, true])
})

it('puts unsent texts back into the message field, before newer text', () => {
  const composition = aComposition()
  const giveBack = (text: string, sentAt: number, replyKey?: string) => composition.giveBack({ text, replyKey, sentAt })
  giveBack('Two', 2, 'a')
  expect(composition.now).toMatchObject({ replyKey: 'a', text: 'Two' })
  composition.write('Two\nSince')
  giveBack('Three', 3)
  giveBack('One', 1)
  expect(composition.now).toMatchObject({ replyKey: 'a', text: 'One\nTwo\nThree\nSince' })

  composition.edit('b', 'Helo')
  giveBack('Four', 4)
  composition.rest()
  expect(composition.now).toMatchObject({ editKey: undefined, text: 'One\nTwo\nThree\nFour\nSince' })

  composition.finish()
  composition.write('One more')
  giveBack('Five', 5, 'a')
  expect(composition.now).toMatchObject({ replyKey: undefined, text: 'Five\nOne more' })
})
