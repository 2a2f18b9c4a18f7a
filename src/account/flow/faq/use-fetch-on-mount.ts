import { useEffect, useEffectEvent, useState } from 'react'
import { firstValueFrom, type Observable } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'

interface FetchState<Answer> {
  answer?: Answer
  hasFailed: boolean
}

/** Fetches data when the screen opens. Call `fetchAgain` to retry. */
export const useFetchOnMount = <Answer>(request: () => Observable<Answer>) => {
  const [fetched, setFetched] = useState<FetchState<Answer>>({ hasFailed: false })

  const begin = async () => {
    setFetched({ hasFailed: false })
    try {
      setFetched({ answer: await firstValueFrom(request().pipe(withNetworkTimeout())), hasFailed: false })
    } catch {
      setFetched({ hasFailed: true })
    }
  }
  const beginFirst = useEffectEvent(begin)
  useEffect(() => void beginFirst(), [])

  return { ...fetched, fetchAgain: () => void begin() }
}
