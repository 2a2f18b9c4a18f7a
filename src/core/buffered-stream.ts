import { Observable, Subject } from 'rxjs'

const waiting = new Set<unknown[]>()

/** Whoever was to be told has signed out. */
export const clearBufferedStreams = () => {
  for (const unheard of waiting) unheard.length = 0
}

/**
 * What a person is to be told. It waits for the first who listens: popups and notices begin to after the first screen
 * only. Whoever listens has told it by that, so what a model itself reacts to is a plain signal beside it.
 */
export const createBufferedStream = <News = void>() => {
  const told$ = new Subject<News>()
  const unheard: News[] = []
  waiting.add(unheard)

  const news$ = new Observable<News>((listener) => {
    const hearing = told$.subscribe(listener)
    for (const news of unheard.splice(0)) listener.next(news)
    return hearing
  })
  return Object.assign(news$, {
    next: (news: News) => {
      if (told$.observed) told$.next(news)
      else unheard.push(news)
    },
  })
}
