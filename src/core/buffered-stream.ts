import { Observable, Subject } from 'rxjs'

const waiting = new Set<unknown[]>()

/**
 * Removes all news that no subscriber has received yet. Call this when a session ends, because the next user mustn't
 * see this news.
 */
export const clearBufferedStreams = () => {
  for (const unheard of waiting) unheard.length = 0
}

/**
 * Creates a stream of news for the user, such as a new level. News is kept until there is a subscriber. Each stream
 * should have only one subscriber, because only the first one receives the kept news.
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
