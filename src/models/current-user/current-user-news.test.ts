import type { Observable } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { emailChanged$, passwordChanged$ } from '@/models/auth/auth-news'
import * as currentUserNews from './current-user-news'

type News = Observable<unknown> & { next: (news: never) => void }

it.each(Object.entries<News>({ ...currentUserNews, emailChanged$, passwordChanged$ }))(
  'the stream %s keeps a value until the first subscriber receives it',
  (_, news$) => {
    const tell = vi.fn()
    news$.next(undefined as never)
    news$.subscribe(tell).unsubscribe()
    news$.subscribe(tell).unsubscribe()
    expect(tell).toHaveBeenCalledOnce()
  },
)
