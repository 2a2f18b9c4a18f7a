import type * as native from './escape-key'

export const onEscapeKey: typeof native.onEscapeKey = (listener) => {
  const end = new AbortController()
  const press = ({ key, repeat }: KeyboardEvent) => key === 'Escape' && !repeat && listener()
  window.addEventListener('keydown', press, { signal: end.signal })
  return () => end.abort()
}
