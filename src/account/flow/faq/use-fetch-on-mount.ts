import { useEffect, useEffectEvent, useState } from 'react'
import { firstValueFrom, type Observable } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'

interface Reading<Answer> {
  answer?: Answer
  hasFailed: boolean
}

/** Fetches data when the screen opens. Call `readAgain` to retry. */
export const useFetchOnMount = <Answer>(read: () => Observable<Answer>) => {
  const [reading, setReading] = useState<Reading<Answer>>({ hasFailed: false })

  const begin = async () => {
    setReading({ hasFailed: false })
    try {
      setReading({ answer: await firstValueFrom(read().pipe(withNetworkTimeout())), hasFailed: false })
    } catch {
      setReading({ hasFailed: true })
    }
  }
  const beginFirst = useEffectEvent(begin)
  useEffect(() => void beginFirst(), [])

  return { ...reading, readAgain: () => void begin() }
}
