// @vitest-environment happy-dom
import { NavigationContext } from '@react-navigation/native'
import { act, type ContextType, createElement } from 'react'
import { createRoot } from 'react-dom/client'
import { BehaviorSubject } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { useStream } from './use-stream'

const news$ = new BehaviorSubject('old')
const News = () => useStream(news$)

it('renders the focused screen before the screens behind it', async () => {
  const screens = [true, false].map((isInFront) => {
    const value = { isFocused: () => isInFront } as ContextType<typeof NavigationContext>
    const screen = document.createElement('div')
    act(() => createRoot(screen).render(createElement(NavigationContext.Provider, { value }, createElement(News))))
    return screen
  })
  const texts = () => screens.map(({ textContent }) => textContent)

  act(() => news$.next('new'))
  expect(texts()).toEqual(['new', 'old'])
  await act(() => vi.waitFor(() => expect(texts()).toEqual(['new', 'new'])))
})
